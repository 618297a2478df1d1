import { exchangeOf } from '@/activities/template/godCard/godCardRules';
import { SMCARD_PROTO } from '@/cards/cardProto';
import { levelReturnOf } from '@/cards/rebirth/returns';
import { EStatusCode } from '@/core/constants/statusCode';
import { addCard, giveUpCards, ownCard } from '../../../cards/ownCards';
import { giveUpChosen, payBack } from '../../../cards/rebirth.system';
import { pay } from '../../../server/goods';
import { refuse, system } from '../../../server/system';
import { isOpenTo } from '../../activities';

export default system({
  routes: {
    /** The new card has the source's stars and its own first level. All levels are paid back. */
    [SMCARD_PROTO.SKTZ_PERFECTCHANGE](player, { cardSpends: [uniqueId = '', ...copies] = [] }) {
      if (!isOpenTo(player, 'shenKa')) return refuse(EStatusCode.NOT_OPEN);
      const source = ownCard(player, uniqueId);
      const exchange = source && exchangeOf(source);
      if (!exchange || copies.length !== exchange.count) return refuse(EStatusCode.INVALID_PARAM);
      const materials = pay(player, exchange.spend) ?? giveUpCards(player, copies);
      if (!Array.isArray(materials)) return materials;
      const [{ id }] = materials;
      if (!materials.every((each) => each.id === id && exchange.accepts(each)))
        return refuse(EStatusCode.INVALID_PARAM);
      const replaced = giveUpChosen(player, [uniqueId]);
      if (!Array.isArray(replaced)) return replaced;
      const newCards = [addCard(player, id, { star: source.star, starClass: source.starClass })];
      const given = [source, ...materials];
      return { newCards, reward: payBack(player, given.flatMap(levelReturnOf), given) };
    },
  },
});
