import { expect, it } from 'vitest';
import { closeAll, enter, isOpen, open, whileDelayed } from '#play';
import { NormalActivityProto } from '@/activities/activityProto';
import { FestivalActivityAlertProto, FestivalActivityPrayTowerProto } from '@/activities/festival/festivalProto';
import { XJRHDProto } from '@/modes/miniGames/dice/matProto';

it.each([
  ['lyXiRangActivity', 'drawXiRang', NormalActivityProto.DRAW_XI_RANG, 'one button'],
  ['lyActivitySYXSDrawLots', 'syxs', NormalActivityProto.GET_SYXS_TURNTABLE, 'btnDrawLots'],
  ['lyFestivalActivityPrayTower', 'dxjrhd', FestivalActivityPrayTowerProto.BUY_PRAY_TOWER, 'one button'],
  ['lyFestivalActivityBlessing', 'dxjrhd', FestivalActivityAlertProto.GET_ALERT_STATUS, 'btnSend'],
  ['lyMATMain', 'mat', XJRHDProto.OPENLATTICE, 'one button'],
] as const)(
  '%s shows its rewards also to a player who leaves before the answer',
  async (name, during, route, button) => {
    await enter('rich', { during });
    const screen = await open(name);
    if (screen.has('input')) await screen.type('Happy new year');
    await whileDelayed(route, async () => {
      await screen.tap(button);
      closeAll();
    });
    expect(isOpen('lyShowReward')).toBe(true);
  },
);
