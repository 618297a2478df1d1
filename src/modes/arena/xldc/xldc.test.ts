import { expect, it } from 'vitest';
import { enter, finishBattle, layer, me, open, takeTips } from '#play';

it('leads from the hub to a match', async () => {
  await enter('rich');
  const hub = await open('lyLLArenaMain');
  await hub.tapText('Arena of Xiongli');
  const gorge = layer('lyXLDCMain');
  console.log(gorge.texts.join(' | '));
  await gorge.part('rival', 1).tap('btnChallenge');
  const ready = layer('lyXLDCFightReady');
  console.log(ready.texts.join(' | '));
  await ready.tap('btnFight');
  console.log(takeTips());
  const result = await finishBattle();
  console.log(result.texts.join(' | '));
});
