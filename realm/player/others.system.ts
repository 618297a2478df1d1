import type { EFunId } from '@/core/constants/gameCodes';
import type { OtherPlayer } from '@/player/otherPlayer';
import { UserProto } from '@/player/userEvents';
import { cardAt, formationOf, wornArtifacts } from '../cards/formation.system';
import type { Player } from '../server/player';
import { system } from '../server/system';
import { profileOf } from './profile';

/** The power of a player in a mode that makes its players stronger, by the function that asks for it. */
export const powersIn: { [Fun in EFunId]?: (player: Player) => number } = {};

export default system({
  routes: {
    /** An unknown player is answered without a profile. */
    [UserProto.GET_USER_INFO]({ realm }, { uid = '', type, funId }): OtherPlayer {
      const other = realm.character(uid);
      if (!other) return {};
      const cardItems = formationOf(other, type || undefined)
        .toSorted((a, b) => a.position - b.position)
        .flatMap((entry) => {
          const card = cardAt(other, entry);
          return card ? [{ id: card.id, lv: card.lv, star: card.star, position: entry.position }] : [];
        });
      const profile = profileOf(other);
      return {
        userInfo: { ...profile, shenQi: wornArtifacts(other) },
        cardItems,
        ce: powersIn[funId as EFunId]?.(other) ?? profile.ce,
      };
    },
  },
});
