import { expect, it, vi } from 'vitest';
import {
  alert,
  arrange,
  enter,
  hasDot,
  isOpen,
  layer,
  loseNextReply,
  me,
  open,
  refuseNext,
  requestsTo,
  screen,
  skip,
  takeTips,
  until,
  wait,
} from '#play';
import { amountOf, give, pay } from '#realm/server/goods';
import type { Player } from '#realm/server/player';
import { EResourceId, EStatusCode, gui } from '@/game';
import { takeReward } from '@/recharge/testing';
import { TemplateActivityProto } from '../templateProto';

const [COAL, JADE] = [2704002, EResourceId.XIAN_YU];
const [VASE, DRAGONS] = [7004, 7003];
const holdExactly = (player: Player, item: number, num: number) => {
  pay(player, [[item, amountOf(player, item)]]);
  if (num) give(player, [[item, num]]);
};

it('makes an artifact: first free, then for coals, with jade for those that are missing', async () => {
  await enter('rich', { during: 'shenQi', arrange: (player) => holdExactly(player, COAL, 3) });
  const forge = await open('lyActivityArtifact');
  const jade = amountOf(me(), JADE);
  expect(forge.text).toContain('Within 12: Nine dragons of fire');

  refuseNext(TemplateActivityProto.XINYUAN_DRAW, EStatusCode.NOT_OPEN);
  await forge.tapText('One blow');
  takeTips();
  await wait(0.5);
  await forge.tapText('One blow');
  await until(() => isOpen('lyShowReward'), 5);
  await takeReward();
  expect([amountOf(me(), COAL), forge.text.includes('Free: 1')]).toEqual([3, false]);

  await forge.tap('btnSkip');
  await forge.tapText('Ten blows');
  await alert.cancel();
  expect(requestsTo(TemplateActivityProto.XINYUAN_DRAW)).toHaveLength(2);
  await forge.tapText('Ten blows');
  expect(alert.text).toContain('7 × Coal of heavenly fire');
  await alert.confirm();
  await takeReward();
  expect([amountOf(me(), COAL), jade - amountOf(me(), JADE), forge.textOf('labelLastTime')]).toEqual([
    0,
    560,
    'Jade: 13 left',
  ]);

  const before = amountOf(me(), DRAGONS);
  await forge.tapText('One blow');
  await alert.confirm();
  await takeReward();
  expect(amountOf(me(), DRAGONS) - before).toBeGreaterThanOrEqual(60);
});
