import { expect, it } from 'vitest';
import {
  alert,
  arrange,
  enter,
  hasDot,
  isOpen,
  loseNextReply,
  me,
  open,
  skip,
  startAtLevel,
  takeTips,
  wait,
  whileDelayed,
} from '#play';
import { amountOf, give } from '#realm/server/goods';
import { sectOf } from '#realm/sect/sects';
import { gui } from '@/game';
import { ZongMenProto } from '../sectEvents';
import { joinSect } from '../testing';
import { SectDot } from '../sectDots';

const [STONES, MERIT] = [201, 211];

it('takes the first sacrifice of a day for free and further ones for more each time', async () => {
  await enter('new', {
    arrange(player) {
      startAtLevel(player, 30);
      joinSect(player);
    },
  });
  await skip({ hours: 3 });
  const altar = await open('lyZMJisi');
  const { buildValue } = sectOf(me())!;
  const stones = amountOf(me(), STONES);
  expect([altar.textOf('cost'), hasDot(SectDot.SACRIFICE)]).toEqual(['Free', true]);
  await altar.tap('btnJiSi');
  gui.closeLayer('lyShowReward');
  expect(altar.textOf('list txt')).toBe(`${me().view.name} burnt a stick of incense`);
  expect([amountOf(me(), MERIT), sectOf(me())!.buildValue, hasDot(SectDot.SACRIFICE)]).toEqual([
    60,
    buildValue + 20,
    false,
  ]);

  takeTips();
  await altar.tap('btnJiSi');
  expect([amountOf(me(), STONES), amountOf(me(), MERIT)]).toEqual([stones, 60]);
  await arrange((player) => give(player, [[STONES, 20_000]]));
  await altar.tap('btnJiSi');
  await alert.confirm();
  expect([amountOf(me(), STONES), amountOf(me(), MERIT)]).toEqual([stones + 15_000, 120]);
  gui.closeLayer('lyShowReward');
  expect(altar.textOf('cost')).toContain('/10K');

  await skip({ days: 1 });
  expect(altar.textOf('cost')).toBe('Free');
  // Others have been here since.
  expect(altar.textOf('list txt')).not.toContain(`${me().view.name} `);
  await whileDelayed(ZongMenProto.JI_SI, async () => {
    await altar.tap('btnJiSi');
    gui.closeLayer('lyZMJisi');
  });
  expect(isOpen('lyShowReward')).toBe(true);
});

it('knows a sacrifice whose reply was lost, and asks before the next one', async () => {
  await enter('new', { arrange: (player) => void joinSect(player) });
  const altar = await open('lyZMJisi');
  loseNextReply(ZongMenProto.JI_SI);
  await altar.tap('btnJiSi');
  await wait(15);
  expect([amountOf(me(), MERIT), altar.textOf('cost')]).toEqual([60, expect.stringContaining('/5K')]);
  expect(altar.textOf('list txt')).toBe(`${me().view.name} burnt a stick of incense`);
});
