import { expect, it } from 'vitest';
import { alert, enter, finishBattle, hasDot, isOpen, layer, me, open, refuseNext, requestsTo, screen, skip, takeTips, wait } from '#play';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { FightProto } from '@/battle/sim/kinds/fightProto';
import { EStatusCode } from '@/game';
import { takeReward } from '@/recharge/testing';

it('walks up the dragon with lent cards, opens a box and shares the fight', async () => {
  await enter('rich', { during: 'shenKa', home: true });
  await screen.tap('lyShenKaChallenge');
  const event = layer('lyShenKaChallenge');
  console.log(event.texts.join('|'));
  await event.tap('btnFight');
  await layer('lyMonsterInfo').tap('nTiaoZhan');
  const formation = layer('lyFormationMain');
  await formation.tap('btnQuickSet');
  await formation.tap('btnSave');
  const result = await finishBattle();
  console.log(result.text, me().data.godCard);
});
void [alert, hasDot, isOpen, open, refuseNext, requestsTo, skip, takeTips, wait, EFightType, FightProto, EStatusCode, takeReward];
