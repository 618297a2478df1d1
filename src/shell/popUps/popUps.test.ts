import { expect, it } from 'vitest';
import { alert, cutConnection, enter, open, relogin, skip, startBattle } from '#play';
import { gui } from '@/game';
import { fightMgr } from '@/battle/flow/fightMgr';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { AlertStackEvent } from '@/ui/frame/stacks/alertStack';
import { LayerStackEvent } from '@/ui/frame/stacks/layerStack';
import { meetPopUp } from './testing';

/** Notes each window that opens while a battle goes on. */
function watchBattle(): string[] {
  const opened: string[] = [];
  const onEvents = (_name: string, window: unknown) => {
    const { name, tag } = window as { name?: string; tag: string };
    if (fightMgr.isEngaged) opened.push(name ?? tag);
  };
  eventDispatcher.addListener([LayerStackEvent.UI_OPEN, AlertStackEvent.ALERT_OPEN], { events: [], onEvents });
  return opened;
}

it('keeps what a week brings until the battle is over', async () => {
  await enter('rich', { at: '2027-03-03T21:50' });
  const pages = ['lyZMWarMap', 'lyLLArenaNormalMain', 'lyYFYKMain', 'lyShenYuanMain', 'lyWMZBQuizMain'] as const;
  for (const page of pages) await open(page);
  const opened = watchBattle();
  await startBattle(EFightType.BU_ZHOU_SHAN);
  for (let quarter = 0; quarter < 18; quarter++) await skip({ hours: 6 });
  expect([fightMgr.fighting, opened]).toEqual([true, ['lyFight']]);
  fightMgr.close();
  await skip({ seconds: 1 });
  expect(alert.text).toBe('The season is over');
});

it("offers missed cultivation and the loan of a god at the day's first login", async () => {
  await enter('rich', { during: 'shenKa', home: true });
  expect(await meetPopUp('lyShenKaOnLine')).toBe(true);
  gui.closeLayer('all');
  await relogin();
  expect(await meetPopUp('lyShenKaOnLine')).toBe(false);
  gui.closeLayer('all');
  await cutConnection(() => skip({ days: 1 }));
  expect(await meetPopUp('lyResourceRecovery')).toBe(true);
  gui.closeLayer('all');
  await relogin();
  expect([await meetPopUp('lyShenKaOnLine'), await meetPopUp('lyResourceRecovery')]).toEqual([true, false]);
});
