import { gxls } from '@/config/gxls';
import { EStatusCode } from '@/core/constants/statusCode';
import { CHOICES, isGuessOpen, tierOf } from '@/sect/war/alliance/quiz/quizRules';
import { prizeOf } from '@/sect/war/alliance/tree/treeRules';
import { phasesFrom } from '@/sect/war/alliance/warPhases';
import { WmzbProto } from '@/sect/war/alliance/wmzbProto';
import { EWMZBState } from '@/sect/war/alliance/wmzbTypes';
import { give } from '../../../../server/goods';
import { isLinkOpen } from '../../../../server/links';
import { refuse, system } from '../../../../server/system';
import { standingsOf } from '../../../../social/rankings';
import { savedSect } from '../../../sectRecords';
import { cityOf, infoReaders, LINK, stateOf, tellPlayer, warOf, WMZB_JM } from '../allianceWar';
import { vote, votesFor } from './efforts';
import { changeOwnSide, ownSide } from './ownSide';

infoReaders.push((player, war) => {
  const { guess, isGuessPaid } = ownSide(player, war);
  return { guessIds: [...guess], isGuessReceived: isGuessPaid };
});

export default system({
  routes: {
    [WmzbProto.GUESS_JM_LIST](player) {
      if (!isLinkOpen(player, LINK)) return refuse(EStatusCode.NOT_OPEN);
      const { realm } = player;
      const war = warOf(player);
      const jmList = war.cities.flatMap(({ id }) => {
        const sect = savedSect(realm, id);
        return sect ? [{ id, name: sect.name, icon: sect.icon, num: votesFor(realm, war, id) }] : [];
      });
      return { jmList };
    },

    [WmzbProto.GUESS](player, { ids = [] }) {
      if (!isLinkOpen(player, LINK)) return refuse(EStatusCode.NOT_OPEN);
      const war = warOf(player);
      if (!cityOf(player, war)) return refuse(EStatusCode.WAR_NO_CITY);
      if (!isGuessOpen(phasesFrom(war.startTs), war, player.realm.now())) return refuse(EStatusCode.WAR_GUESS_CLOSED);
      const isValid = new Set(ids).size === CHOICES && ids.every((each) => war.cities.some(({ id }) => id === each));
      if (!isValid || ids.length !== CHOICES) return refuse(EStatusCode.INVALID_PARAM);
      if (ownSide(player, war).guess.length) return refuse(EStatusCode.DATA_CHANGE);
      changeOwnSide(player, { guess: [...ids] });
      vote(player.realm, war, ids);
      tellPlayer(player, { guessIds: [...ids] });
      return undefined;
    },

    /** The rounds are over, so the sects' places are final. */
    [WmzbProto.GUESS_REWARD_RECEIVE](player) {
      if (!isLinkOpen(player, LINK)) return refuse(EStatusCode.NOT_OPEN);
      const war = warOf(player);
      if (stateOf(war) !== EWMZBState.Award) return refuse(EStatusCode.NOT_OPEN);
      const { guess, isGuessPaid } = ownSide(player, war);
      if (isGuessPaid) return refuse(EStatusCode.ALREADY_RECEIVED);
      const podium = standingsOf(player, WMZB_JM).slice(0, CHOICES);
      const tier = tierOf(
        podium.map(({ id }) => Number(id)),
        guess,
      );
      const [, prize] = gxls.getter.getYyzcBaseConfig().wmzbGuess?.find(([each]) => each === tier) ?? [];
      if (!prize) return refuse(EStatusCode.CONDITION_NOT_MET);
      changeOwnSide(player, { isGuessPaid: true });
      tellPlayer(player, { isGuessReceived: true });
      return { reward: give(player, prizeOf(prize)?.reward ?? []).items };
    },
  },
});
