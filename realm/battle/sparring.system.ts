import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EFormationType } from '@/cards/formation/formationTypes';
import { EStatusCode } from '@/core/constants/statusCode';
import { sideOf } from '../cards/formation.system';
import { refuse, system } from '../server/system';
import { opponentIn } from './fight.system';

export default system({
  battles: {
    /** A friendly battle against another player's main formation, without rewards. */
    [EFightType.QIE_CUO]: {
      isOneStep: true,
      meet(player, request) {
        const other = opponentIn(player, request);
        if (!other) return refuse(EStatusCode.DATA_CHANGE);
        const enemy = sideOf(other, other.view.formations[EFormationType.DEFAULT] ?? []);
        return enemy.cards.length ? { enemy, isPvp: true } : refuse(EStatusCode.FORMATION_EMPTY);
      },
    },
  },
});
