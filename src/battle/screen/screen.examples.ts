import { EXlsName, gutil_char, gxls, rowsOf } from '@/game';
import type { LayerExamples, Layers } from '@/ui/frame/base/layers';
import { monsterSide } from '../flow/enemySide';
import { fightDataMgr } from '../flow/fightDataMgr';
import { fightMgr } from '../flow/fightMgr';
import { ECardSimpleType, type FightType } from '../flow/flowTypes';
import { localRole } from '../flow/local/localSides';
import { TestFightController } from '../flow/local/testFightController';
import { playback } from '../flow/playback';
import { EFightType, EFightTypeExt } from '../sim/kinds/fightTypes';
import { CardActor } from '../stage/actors/actor';
import { fightActor } from '../stage/actors/fightActor';
import { fightDirector } from '../stage/fightDirector';
import { CampType } from '../stage/stageTypes';
import { buffTextOf } from './buffs/buffCard';

const ENEMY_TEAM = 61;
const TEAM = [4201, 5201, 2101, 3201, 1201, 6101];
const BUFFS = [4111, 5201, 9103];

/** Installs a battle in which a card of every camp is about to use its big skill. */
function installBattle(type: FightType, extEffects?: number[]): void {
  const record = fightDataMgr.pushItem(fightMgr.getFightKey(type));
  const cards = TEAM.map((id, index) => gxls.getter.getCard(id, { lv: 61, star: 6, position: index + 1, curMp: 100 }));
  const artifacts = rowsOf(EXlsName.SHEN_QI).slice(0, 3);
  const { shenQi, skillConfigs } = localRole(
    61,
    artifacts.map(({ id }) => ({ id, lv: 1, star: 1 })),
  );
  const own = {
    role: { ...fightMgr.getSelfRole(), shenQi, skillConfigs },
    cards,
    extEffects,
    simple: ECardSimpleType.CARD,
  };
  record.simulate([own, monsterSide(ENEMY_TEAM)!], { seeds: 7 });
  fightDirector.install(record);
  playback.director = fightDirector;
}

/** A card that is not on any panel, with a few buffs. */
function afflictedCard(id: number): Layers['lyBuffList'] {
  const place = { id, rawId: id, animId: 0, camp: CampType.LEFT, pos: 1, slot: 1, simple: ECardSimpleType.CARD };
  const card = new CardActor({ ...place, hp: 1, mp: 1, shield: 0 });
  [51, 11, 11, 31, 3].forEach((buff, uniqueId) => {
    const { icon = '', effectType } = gxls.getter.getByIdAndName(EXlsName.BUFF_BASE, buff)!;
    card.setBuff({ id: buff, uniqueId, num: 1, animId: 0, icon, effectType, effectValue: 0 });
  });
  fightActor.push(card);
  return { id, cardId: id, camp: CampType.LEFT };
}

export default {
  lyFight: () => installBattle(EFightType.TASK),
  lyBuffList: () => afflictedCard(7201),
  lyFightBuffs: () => {
    fightMgr.controller[EFightTypeExt.TEST] ??= new TestFightController(fightMgr, EFightTypeExt.TEST);
    installBattle(EFightTypeExt.TEST, BUFFS);
    return { fightType: EFightTypeExt.TEST };
  },
  lyBuffSelect: () => ({
    type: EFightType.XIN_MO,
    tipTop: gutil_char('LYBUFFSELECT_0'),
    buffs: BUFFS.map((id) => ({ ...buffTextOf(id), camp: Math.floor(id / 1000) })),
    onSelect: () => {},
    autoTime: 30,
    formationType: 3,
  }),
} satisfies LayerExamples;
