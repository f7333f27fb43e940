/*
 * Soaks a client and an echoing server in a link that loses, doubles and reorders, printing each
 * event other than data.
 */
#include "tests/support/LinkOnSimulatedTime.h"
#include <cstdio>
#include <map>
int main(){ std::mt19937 random(1);
 LinkOnSimulatedTime l({.application="soak",.timeoutSeconds=30});
 // Each side has a seed of its own, so their troubles differ but repeat from run to run.
 BadLink b{.delay = 1, .jitter = 0.1, .loss = 0.25, .doubled = 0.25, .reordered = 0.25}; b.seed=1; l.server->SetBadLink(b); b.seed=2; l.client->SetBadLink(b);
 LinkMessage m; int n=0;
 while(l.Now()<600){ l.Step(20);
  while(l.client->Poll(m)) if(m.kind!=LinkMessage::Kind::Data) printf("%g client %d %s\n",l.Now(),(int)m.status,m.text.c_str());
  while(l.server->Poll(m)) if(m.kind==LinkMessage::Kind::Data){ n++; l.server->Send(m.connection,m.data); if(random()%100==0) l.server->Disconnect(m.connection,"server");} else printf("%g server %d %s, data %d\n",l.Now(),(int)m.status,m.text.c_str(),n);
  // Connects again after either side has hung up.
  if(l.client->Status()==LinkStatus::Disconnected) l.Connect();
  if(random()%5==0) l.client->Send(std::vector<uint8_t>(100));
  if(random()%2000==0) l.client->Disconnect("client");
 }}
