import { expect, it } from 'vitest';
import { closeAll, enter, me, open, realm } from '#play';
import { turnOf } from '#realm/activities/activities';
import { EShopId } from '@/core/constants/shops';
import { HOUR_MS } from '@/core/time/days';
import type { LayerName } from '@/ui/frame/base/layers';

/** The durations in a text such as "Ends in 06d 13h" or "Resets in 13:59:40", in whole hours. */
const hoursIn = (text: string) =>
  Array.from(
    text.matchAll(/(?:(\d+)d )?(?:(\d+)h|(\d+):\d\d:\d\d)/g),
    ([, days = 0, hours, clock]) => 24 * Number(days) + Number(hours ?? clock),
  );

async function expectCountdown(name: LayerName, endTs: number, parameters?: object): Promise<void> {
  const { text } = await open(name, parameters as never);
  const left = (endTs - realm().now()) / HOUR_MS;
  expect
    .soft(
      hoursIn(text).some((hours) => Math.abs(left - hours) < 1),
      `${name}, ${left} h: ${text}`,
    )
    .toBe(true);
  await closeAll();
}

it.each<[event: string, ...layers: LayerName[]]>([
  ['drawXiRang', 'lyXiRangActivity'],
  ['dxjrhd', 'lyActivityFestivalTask', 'lyFestivalActivityHYSH', 'lyFestivalActivityQXCHMain'],
  ['dxxb', 'lyDXXBMain'],
  ['ldhd', 'lyIPLinkMain', 'lyIPLinkGift', 'lyIPLinkShangHui'],
  ['lunHuiDian', 'lyLunHuiDianMain'],
  ['mat', 'lyMATMain', 'lyMATEntrance'],
  ['optionalGift', 'lyOptionalGift'],
  ['qingDian', 'lyActivityCeremony'],
  ['qmsy', 'lyActivityQMSY'],
  ['shenKa', 'lyShenKaChallenge', 'lyShenKaOnLine'],
  ['shenQi', 'lyActivityArtifact'],
  ['syxs', 'lyActivitySYXSEnter', 'lyActivitySYXSChallenge', 'lyActivitySYXSRank'],
  ['xshd', 'lyActivityXSDH'],
  ['yunShi', 'lyYunShiMain'],
])('screens of the event %s count down to its end', async (event, ...layers) => {
  await enter('rich', { during: event });
  const { endTs } = turnOf(me(), event)!;
  for (const layer of layers) await expectCountdown(layer, endTs);
});

it('modes, tasks and shops count down to their next change', async () => {
  await enter('rich', { at: '2027-03-04T09:00' });
  for (const [layer, day, hour, parameters] of [
    ['lyActivityXKRQ', 4, 12],
    ['lyDTGiftCost', 5, 0],
    ['lyDYZSMain', 6, 0],
    ['lyJZFYFight', 4, 11],
    ['lyJZJXMain', 7, 22],
    ['lyQXMain', 6, 0],
    ['lyXDZDMain', 6, 10],
    ['lyYFYKMain', 7, 22],
    ['lyYYMain', 5, 0],
    ['lyZMWarMain', 6, 22],
    ['lyRWMain', 8, 0, { idx: 1 }],
    ['lyCZMain', 8, 0, { idx: 1, data: { idx: 0 } }],
    ['lyCZMain', 32, 0, { idx: 1, data: { idx: 1 } }],
    ['lyShangHuiMain', 8, 0, { data: { shopID: EShopId.SHOP5 } }],
  ] as const)
    await expectCountdown(layer, new Date(2027, 2, day, hour).getTime(), parameters);
});
