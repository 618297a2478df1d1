import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EFormationType } from '@/cards/formation/formationTypes';
import { fight } from '../battle/fight.system';
import { keepRecord } from '../battle/fightRecords.system';
import { Refusal, system } from '../server/system';

/** A monster team with all six places taken. */
const ENEMY = 60;
/** The end of the record's id, by which the example of the battle report finds it. */
const RECORD_NUMBER = 1;

/** Gives the rich account one stored battle to look at and replay. */
export default system({
  created(player) {
    if (!player.view.rich) return;
    const team = player.data.formations[EFormationType.DEFAULT];
    const kind = { isKept: true, meet: () => ({ enemy: ENEMY, team }) };
    const fought = fight(player, kind, { type: EFightType.XDZD, monsterTeam: ENEMY });
    if (fought instanceof Refusal) return;
    keepRecord(player, { ...fought.battle, seed: RECORD_NUMBER }, fought.battle.replay!, undefined);
  },
});
