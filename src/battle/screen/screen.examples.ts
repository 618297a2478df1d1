import { gutil_char } from '@/game';
import type { LayerExamples } from '@/ui/frame/base/layers';
import { monsterSide } from '../flow/enemySide';
import { fightDataMgr } from '../flow/fightDataMgr';
import { fightMgr } from '../flow/fightMgr';
import { ECardSimpleType } from '../flow/flowTypes';
import { loadDirector } from '../flow/playback';
import { EFightType } from '../sim/kinds/fightTypes';
import { fightDirector } from '../stage/fightDirector';
import { CampType } from '../stage/stageTypes';
import { buffTextOf } from './buffs/buffCard';

const ENEMY_TEAM = 61;
const BUFFS = [4111, 5201, 9103];

/** Installs a battle of the player's main formation. */
function installBattle(): void {
  const record = fightDataMgr.pushItem(fightMgr.getFightKey(EFightType.TASK));
  const { cards } = fightMgr.parseSelfCards(EFightType.TASK);
  record.simulate([{ role: fightMgr.getSelfRole(), cards, simple: ECardSimpleType.CARD }, monsterSide(ENEMY_TEAM)!], {
    seeds: 7,
  });
  fightDirector.install(record);
  void loadDirector();
}

export default {
  lyFight: installBattle,
  lyBuffList: { id: 4201, cardId: 4201, camp: CampType.LEFT },
  lyFightBuffs: { fightType: EFightType.BU_ZHOU_SHAN },
  lyBuffSelect: () => ({
    type: EFightType.XIN_MO,
    tipTop: gutil_char('LYBUFFSELECT_0'),
    buffs: BUFFS.map((id) => ({ ...buffTextOf(id), camp: Math.floor(id / 1000) })),
    onSelect: () => {},
    autoTime: 30,
    formationType: 3,
  }),
} satisfies LayerExamples;
