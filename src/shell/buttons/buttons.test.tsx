import '#content/testing';
import { beforeEach, expect, it, vi } from 'vitest';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { gd } from '@/core/data/gd';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { wait } from '@/engine/testing';
import { getItemIconByID } from '@/game';
import { gmgr } from '@/core/registry';
import { Sprite } from '@/engine/draw/sprite';
import { Label } from '@/engine/text/label';
import { game } from '@/engine/game';
import { Node } from '@/engine/node';
import { instantiate } from '@/engine/prefab/instantiate';
import { Button } from '@/engine/widgets/button';
import { commonMgr } from '../common/commonMgr';
import { uiLink } from '../links/uiLink';
import { timeTriggerMgr } from '../time/timeTriggerMgr';
import { operators, type WorldBoss } from './bossOperators';
import { EActivityStatus } from '@/activities/activityTypes';
import { ButtonColumn } from './buttonColumn';
import { ColumnView } from './columnView';
import { refreshBtnState } from './countdown';
import { mainButtonOf } from './mainButtons';
import { RoundButton } from './mainButton';
import type { ButtonPanel } from './refreshers';
import { _refreshActivityBeginnersState, progressTo } from './taskButtons';
import { watchInvasion } from './worldBossButton';
import { stageAt } from '@/modes/bosses/xkrq/xkrqRules';

const MINUTE = 60_000;
const tap = (node: Node) => node.emit('click', node.getComponent(Button)!, undefined as never);

beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.spyOn(uiLink, 'check').mockReturnValue(true);
  vi.spyOn(uiLink, 'checkLink').mockReturnValue(true);
});

it.each([
  [6, 920, { width: 108, height: 424 }, { width: 212, height: 632 }],
  [9, 920, { width: 108, height: 424 }, { width: 316, height: 840 }],
  [8, 760, { width: 108, height: 424 }, { width: 316, height: 736 }],
  // A few units too many only move the buttons together.
  [8, 800, { width: 108, height: 408 }, { width: 212, height: 808 }],
])('a column of %d buttons with room for %d shows four when folded, else up to eight', (count, room, folded, open) => {
  const buttons = Array.from({ length: count }, (_, index) => ({ name: `lyTest${index}`, icon: 'ui:round' }));
  const root = instantiate(<ColumnView name="content" buttons={buttons} />);
  game.root.addChild(root);
  gd.user.set('SCMAIN_BTNS_STATE_00', 1);
  const column = new ButtonColumn(root.search('content')!, 0, false, () => room);
  column.showTab(0, true);
  const view = root.childByName('view')!;
  expect(view.size).toEqual(folded);
  tap(root.childByName('container')!);
  wait(0.3);
  expect([view.size, gd.user.get('SCMAIN_BTNS_STATE_00', 0)]).toEqual([open, -1]);
});

it('a timed button appears at its start and disappears at its end', () => {
  const button = instantiate(<RoundButton name="lyTimed" icon="ui:round" timed />);
  game.root.addChild(button);
  const span = { startTs: gd.sysTs + MINUTE, endTs: gd.sysTs + 2 * MINUTE };
  const panel: ButtonPanel = {
    holdType: 0,
    everySecond: vi.fn(),
    arrange: vi.fn(),
    refreshBtnShowByName: () => refreshBtnState(button, panel, span, 3063),
  };
  const after = (ms: number) => {
    gd.sysTs += ms;
    timeTriggerMgr.updateScmainSchedule();
    wait(1.1);
    return button.active;
  };
  panel.refreshBtnShowByName([]);
  expect([button.active, after(MINUTE / 2), after(MINUTE / 2), after(MINUTE / 2), after(MINUTE)]).toEqual([
    false,
    false,
    true,
    true,
    false,
  ]);
});

it('invasion stages are announced once a day, and the fight stage not after the struggle', () => {
  gxls.set(EXlsName.XKRQ_PARA, { integralTime: { id: 'integralTime', content: [[600], [300], [900]] } });
  gxls.init();
  expect([-1, 0, 899, 900, 1799, 1800].map((seconds) => stageAt(seconds * 1000))).toEqual([-1, 0, 0, 1, 1, 2]);
  const told = vi.spyOn(commonMgr, 'noticeXkrq').mockReturnValue();
  const boss: WorldBoss = {
    type: 1,
    status: EActivityStatus.ACTIVE,
    startTs: gd.sysTs,
    endTs: gd.sysTs + 60 * MINUTE,
    info: { robNum: 0, fightNum: 0, fightCdTs: 0 },
  };
  const stagesAfter = (seconds: number, ticks = 2) => {
    gd.sysTs += seconds * 1000;
    for (let count = 0; count < ticks; count++) watchInvasion();
    return told.mock.calls.splice(0).flat();
  };
  const enter = () => {
    operators.activityXKRQ = {};
    watchInvasion();
    operators.activityXKRQ = { curActivity: boss };
  };
  gd.sysTs = Date.UTC(2030, 4, 10, 12);
  boss.startTs = gd.sysTs;
  enter();
  expect([stagesAfter(0), stagesAfter(10)]).toEqual([[0], []]);
  enter();
  expect([stagesAfter(0), stagesAfter(1000)]).toEqual([[], [1]]);
  enter();
  expect(stagesAfter(0)).toEqual([]);
});

it.each([
  [1205, 1203, [2, 5]],
  [1205, 1205, [4, 5]],
  [1205, 1301, [5, 5]],
  [1205, 1108, [0, 5]],
])('the progress towards main task %d from %d', (target, current, progress) => {
  expect(progressTo(target, current, (task) => Math.floor(task / 100))).toEqual(progress);
});

it("the beginners' button shows the next reward, its tick and the progress", () => {
  const manager = vi.spyOn(gmgr, 'get').mockReturnValue({
    getRWItems: () => [{ id: 1, status: EReceiveStatus.FINISHED, rwd: [[201, 5]], para: 1205 }],
    getRWItemsAllFinish: () => false,
    getWorldTaskList: () => [{ id: 1108 }],
  } as never);
  const button = instantiate(<RoundButton {...mainButtonOf('lyActivityBeginners')!} />);
  _refreshActivityBeginnersState(button, undefined as never);
  manager.mockRestore();
  expect([
    button.find('icon/picture')!.getComponent(Sprite)!.frame,
    button.find('finish')!.active,
    button.find('num')!.getComponent(Label)!.text,
  ]).toEqual([getItemIconByID(201), true, '0/5']);
});
