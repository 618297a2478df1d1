import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import '#content/testing';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EStatusCode } from '@/core/constants/statusCode';
import type { AnyReply } from '@/core/events/reply';
import { EMgr, gmgr, type IManager } from '@/core/registry';
import { gutil_char } from '@/core/text/gutil';
import { gui } from '@/ui/frame/gui';
import { gnet } from '@/net/gnet';
import { cardStorage } from '../store/cardStorage';
import { checkFormation } from './checkFormation';
import { formationMgr, smCheckCardInWork } from './formationMgr';
import { EFormationType, type FormationEntry, FormationProto } from './formationTypes';
import { dyzsFormationQuickSet, formationQuickSet } from './quickSet';

const { DEFAULT, PVP, WAR2 } = EFormationType;
const at = (position: number, uniqueId: string): FormationEntry => ({ position, uniqueId });
const places = (entries: FormationEntry[]) =>
  entries.map(({ position, uniqueId }) => `${position}${uniqueId}`).join(' ');

/** Cards by unique id: the first figure of an id is the camp, the second the career (control, attack, defence, support). */
const cards = {
  a: [3201, 90],
  b: [2301, 50],
  c: [2301, 60],
  d: [4201, 80],
  e: [1401, 50],
  f: [1101, 40],
  g: [6201, 70],
  h: [1201, 1],
};
beforeEach(() => {
  for (const [uniqueId, [id, lv]] of Object.entries(cards))
    cardStorage.add(undefined, { uniqueId, id: id!, lv: lv!, star: 3 });
  formationMgr.setFormationData({ 1: [at(1, 'a')] });
});
afterEach(() => {
  vi.restoreAllMocks();
  cardStorage.clear();
});

test('a saved formation counts at once, and the old one comes back when the server refuses', () => {
  const send = vi.spyOn(gnet, 'send').mockReturnValue(true);
  const answer = (rc: number, formations: FormationEntry[]) =>
    formationMgr.onRecv(FormationProto.SET, {
      route: FormationProto.SET,
      rc,
      body: { type: DEFAULT, formations },
    } as unknown as AnyReply);
  expect(formationMgr.set(DEFAULT, [at(1, 'a')]), 'nothing to save').toBe(false);
  const [first, second] = [[at(2, 'b'), at(1, 'a')], [at(3, 'd')]];
  expect([formationMgr.set(DEFAULT, first), formationMgr.isNotEqualNew(DEFAULT, first.toReversed())]).toEqual([
    true,
    false,
  ]);
  formationMgr.set(DEFAULT, second);
  answer(EStatusCode.INVALID_PARAM, first);
  expect([formationMgr.get(DEFAULT), smCheckCardInWork('d'), cardStorage.getCardByUid('d')!.inFormation]).toEqual([
    second,
    true,
    true,
  ]);
  answer(EStatusCode.INVALID_PARAM, second);
  expect([formationMgr.get(DEFAULT), cardStorage.getCardByUid('d')!.inFormation]).toEqual([[at(1, 'a')], false]);
  expect(send).toHaveBeenCalledTimes(2);

  formationMgr.setWarFormationData([{ group: 2, cards: second }]);
  expect([smCheckCardInWork('d', [PVP, WAR2]), smCheckCardInWork('d')]).toEqual([true, false]);
  formationMgr.clearWarFormations();
  expect(formationMgr.get(WAR2)).toEqual([]);
  expect(formationMgr.get(PVP), 'the main one, as long as there is none').toEqual([at(1, 'a')]);
});

test('the quick set takes the strongest of each kind, and puts them where their career belongs', () => {
  const all = Object.keys(cards);
  expect(places(formationQuickSet(all))).toBe('1c 2e 3f 4a 5d 6g');
  expect(places(formationQuickSet(['a', 'd', 'g']))).toBe('1a 2d 3g');
  expect(places(formationQuickSet(all, { locked: ['b', 'h'], blocked: [1, 2] }))).toBe('3b 4h 5a 6d');
  expect(dyzsFormationQuickSet(all)).toHaveLength(5);
});

test('nobody goes into battle with the fallen or with nobody', () => {
  const alert = vi.spyOn(gui, 'alert').mockReturnValue();
  const a = { curHp: 1 };
  const battles = { getFormationExt: () => ({ hmp: { a } }) } as unknown as IManager;
  vi.spyOn(gmgr, 'get').mockImplementation(((key: EMgr) =>
    key === EMgr.FIGHT ? battles : undefined) as typeof gmgr.get);
  expect(checkFormation(EFightType.ZY)).toBe(true);
  a.curHp = 0;
  expect(checkFormation(EFightType.ZY)).toBe(false);
  formationMgr.setFormationData({ 1: [at(1, 'gone')] });
  expect(checkFormation(EFightType.ZY)).toBe(false);
  expect(alert.mock.calls.map(([{ content }]) => content)).toEqual([
    gutil_char('LYFORMATION_14'),
    gutil_char('LYFORMATION_15'),
  ]);
});
