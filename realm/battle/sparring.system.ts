import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EFormationType } from '@/cards/formation/formationTypes';
import { EStatusCode } from '@/core/constants/statusCode';
import { sideOf } from '../cards/formation.system';
import { asText, parseRecord } from '../server/json';
import { refuse, system } from '../server/system';

export default system({
  battles: {
    /** A friendly battle against another player's main formation, without rewards. */
    [EFightType.QIE_CUO]: {
      isOneStep: true,
      meet({ realm }, { ext }) {
        const other = realm.character(asText(parseRecord(ext).uid));
        if (!other) return refuse(EStatusCode.USER_NOT_EXIST);
        const enemy = sideOf(other, other.view.formations[EFormationType.DEFAULT] ?? []);
        return enemy.cards.length ? { enemy, isPvp: true } : refuse(EStatusCode.FORMATION_EMPTY);
      },
    },
  },
});
