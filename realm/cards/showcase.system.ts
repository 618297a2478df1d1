import { cardShowOf } from '@/cards/showcase/cardShow';
import { SMCard } from '@/cards/store/smCard';
import { UserProto } from '@/player/userEvents';
import { system } from '../server/system';
import { cardsOf } from './cards.system';
import { formationOf, growthOf } from './formation.system';

export default system({
  routes: {
    /** One card of anybody's formation. An empty place is answered without a card. */
    [UserProto.GET_ONE_CARD_INFO]({ realm }, { uid = '', type, position }) {
      const owner = realm.character(uid);
      const entry = owner && formationOf(owner, type || undefined).find((each) => each.position === position);
      if (!owner || !entry) return {};
      const record = cardsOf(owner, entry.type).find(({ uniqueId }) => uniqueId === entry.uniqueId);
      if (!record) return {};
      const card = new SMCard(record, undefined, () => growthOf(owner));
      card.inFormation = true;
      return { cardShow: cardShowOf(card, owner.view.userInfo.roleCe ?? 0) };
    },
  },
});
