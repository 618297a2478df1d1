import { expect, it, onTestFinished, vi } from 'vitest';
import { alert, cutConnection, enter, isOpen, layer, me, open, refuseNext, requestsTo, takeTips, wait } from '#play';
import { fightMgr } from '@/battle/flow/fightMgr';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { convertNum, EStatusCode } from '@/game';
import { instantiate } from '@/ui';
import { cardMgr } from '../../cardMgr';
import { CAMPTYPE } from '../../cardTypes';
import { CardUtil } from '../../cardUtil';
import { formationMgr } from '../formationMgr';
import { addFormationMode, formationModeOf } from '../formationModes';
import { EFormationType, FormationProto } from '../formationTypes';
import { BtnFormation, PfBtnFormation } from '../pfBtnFormation';
import { FormationDraft } from './formationDraft';

const { DEFAULT, PVP, SYXS, XDZD, XIN_MO, XLDC1, SHEN_KA_CHAPTER, SHEN_KA_TRIAL } = EFormationType;
const saved = (type = DEFAULT) =>
  Object.fromEntries((me().data.formations[type] ?? []).map(({ position, uniqueId }) => [position, uniqueId]));
const card = (uniqueId: string) => cardMgr.getCardByUuid(uniqueId)!;

it('swaps by dragging, removes by tapping, and saves with the power that it shows', async () => {
  await enter('new');
  const before = saved();
  const screen = await open('lyFormationMain', DEFAULT);
  await screen.part('card1').drag({ y: -200 });
  await screen.part('card2').drag({ x: 40 });
  await screen.part('card2').hold(0.3);
  await screen.tap('card3');
  await screen.tap('btnSave');
  expect(takeTips()).toContain('Formation saved');
  expect(saved()).toEqual({ 2: before[2], 4: before[1] });
  const power = convertNum(me().data.userInfo.ce!);
  expect(screen.textOf('lbPower')).toBe(power);
  await cutConnection();
  expect(screen.textOf('lbPower')).toBe(power);

  await screen.tap('pfItem', 2);
  refuseNext(FormationProto.SET, EStatusCode.INVALID_PARAM);
  await screen.tap('btnSave');
  expect(takeTips()).not.toContain('Formation saved');
  await screen.tap('btnClose');
  await alert.confirm();
  expect(saved()).toEqual({ 1: before[3], 2: before[2], 4: before[1] });
});

it('refuses an empty formation, and restores it in place of closing', async () => {
  await enter('new');
  const screen = await open('lyFormationMain', DEFAULT);
  for (const position of [1, 2, 3]) await screen.tap(`card${position}`);
  await screen.tap('btnSave');
  expect(takeTips()).toEqual(['At least one card must be placed']);
  await screen.tap('btnClose');
  expect(screen.has('card1')).toBe(true);
  await screen.tap('btnClose');
  expect([isOpen('lyFormationMain'), requestsTo(FormationProto.SET).length]).toEqual([false, 0]);
});

it('fills several teams around blocked positions, with no card twice', async () => {
  await enter('rich', { arrange: ({ data }) => void delete data.formations[XLDC1] });
  const screen = await open('lyFormationMain', XLDC1);
  await screen.tap('btnQuickSet');
  await screen.part('card2').drag({ x: -164 });
  await screen.tap('btnSave');
  expect(takeTips()).toEqual(['Team 2,Team 3 At least one card must be placed']);
  for (const team of [1, 2]) {
    await screen.tap('tab', team);
    await screen.tap('btnQuickSet');
  }
  await screen.tap('btnSave');
  expect(Object.keys(saved(XLDC1)).map(Number)).toEqual([2, 4, 5, 6, 8, 10, 11, 12, 14, 16, 17, 18]);
});

it('asks for the battle with the new formation, and calls back for an unchanged one', async () => {
  await enter('new');
  const sizes: number[] = [];
  const fight = vi.spyOn(fightMgr, 'fight').mockImplementation(() => sizes.push(formationMgr.get(DEFAULT).length));
  const screen = await open('lyFormationMain', { type: EFightType.ZY, formationType: DEFAULT, toFightParm: {} });
  await screen.tap('card1');
  await screen.tapText('Fight');
  fight.mockRestore();
  expect(sizes).toEqual([2]);

  const cb = vi.fn();
  await open('lyFormationMain', { cb });
  takeTips();
  // As another screen does whose reply is late.
  formationMgr.set(XIN_MO, [...formationMgr.get(DEFAULT)]);
  await wait();
  expect([saved(XIN_MO), takeTips(), isOpen('lyFormationMain')]).toEqual([saved(), [], true]);
  await layer('lyFormationMain').tap('btnSave');
  expect([cb.mock.calls.length, isOpen('lyFormationMain')]).toEqual([1, false]);
});

it('saves an untouched defence, which then no longer follows the main team; going on to a battle does not', async () => {
  await enter('new');
  const cb = vi.fn();
  const boss = await open('lyFormationMain', { formationType: SYXS, cb });
  await boss.tap('btnSave');
  expect([cb.mock.calls.length, saved(SYXS), takeTips()]).toEqual([1, {}, []]);

  const main = saved();
  for (const kind of [PVP, XDZD]) {
    const screen = await open('lyFormationMain', kind);
    await screen.tap('btnSave');
    expect(takeTips()).toEqual(['Formation saved']);
    await screen.tap('btnClose');
  }
  const screen = await open('lyFormationMain', DEFAULT);
  await screen.tap('card1');
  await screen.tap('btnSave');
  expect(Object.keys(saved())).toEqual(['2', '3']);
  expect([saved(PVP), saved(XDZD)]).toEqual([main, main]);
});

it('keeps fallen cards, other camps and second copies out', async () => {
  await enter('rich');
  const [first, second] = formationMgr.get(DEFAULT).map(({ uniqueId }) => uniqueId);
  const hmp = { [first]: { uniqueId: first, curHp: 0 }, [second]: { uniqueId: second, hpPer: 0.5 } };
  const wounded = new FormationDraft(DEFAULT, { hmp });
  expect([wounded.entries.length, wounded.isEdited, wounded.healthOf(card(second))]).toEqual([5, false, 0.5]);
  const { hp = 0 } = CardUtil.getCard(card(first).cardItem).baseAttr;
  const hurt = new FormationDraft(DEFAULT, { hmp: { [first]: { uniqueId: first, curHp: hp / 4 } } });
  expect(hurt.healthOf(card(first))).toBeCloseTo(0.25);
  expect(wounded.getAllCard(CAMPTYPE.NONE).at(-1)).toBe(card(first));
  wounded.quickSet(wounded.getAllCard(CAMPTYPE.NONE));
  expect(wounded.team).not.toContain(card(first));
  expect(new FormationDraft(DEFAULT, { camp: CAMPTYPE.HUO }).team.filter((each) => each && each.camp !== 4)).toEqual(
    [],
  );

  const duel = new FormationDraft(SHEN_KA_TRIAL);
  duel.toggle(card('spare-1401'));
  expect(duel.toggle(card('third-1401'))).toBe('This card is already in the formation');
});

it("places a mode's initial cards in order and holds on to its locked ones", async () => {
  await enter('rich');
  const usual = formationModeOf(SHEN_KA_CHAPTER);
  onTestFinished(() => addFormationMode(SHEN_KA_CHAPTER, usual));
  addFormationMode(SHEN_KA_CHAPTER, { initialCards: () => ['first-1401', 'first-2301'], lockIds: () => [1401, 3201] });
  const draft = new FormationDraft(SHEN_KA_CHAPTER);
  expect(draft.entries.map(({ position }) => position)).toEqual([1, 2]);
  expect(draft.remove(1)).toBe('This card must stay in the formation');
  expect(draft.check()).toMatch(/must be in the formation/);
  draft.toggle(card('first-3201'));
  expect(draft.check()).toBeUndefined();
});

it("opens a mode's formation from its button, which glows until the team is full", async () => {
  await enter('rich');
  const host = await open('lyFormationEffect');
  const button = instantiate(BtnFormation({}));
  host.node.addChild(button);
  button.getComponent(PfBtnFormation)!.init({ formationParm: { formationType: SHEN_KA_TRIAL } });
  const glow = button.search('spineNode')!;
  expect(glow.active).toBe(true);
  await host.tap('pfBtnFormation btn');
  await layer('lyFormationMain').tap('btnQuickSet');
  await layer('lyFormationMain').tap('btnSave');
  expect([Object.keys(saved(SHEN_KA_TRIAL)).length, glow.active]).toEqual([6, false]);
});
