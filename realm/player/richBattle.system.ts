import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EFormationType } from '@/cards/formation/formationTypes';
import { monsterSideOf } from '../battle/fight.system';
import { keepBattle } from '../battle/fightRecords.system';
import { simulate } from '../battle/simulate';
import { sideOf } from '../cards/formation.system';
import { system } from '../server/system';

/** A monster team with all six places taken. */
const ENEMY = 60;
/** The end of the record's id, by which the example of the battle report finds it. */
const RECORD_NUMBER = 1;

/** Gives the rich account one stored battle to look at and replay. */
export default system({
  created(player) {
    if (!player.view.rich) return;
    const team = sideOf(player, player.data.formations[EFormationType.DEFAULT] ?? []);
    const battle = simulate(EFightType.XDZD, team, monsterSideOf(ENEMY));
    keepBattle(player.realm, player.uid, { ...battle, seed: RECORD_NUMBER });
  },
});
