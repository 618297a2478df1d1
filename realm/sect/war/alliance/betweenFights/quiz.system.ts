import { gxls } from '@/config/gxls';
import { EStatusCode } from '@/core/constants/statusCode';
import { CHOICES, isGuessOpen, tierOf } from '@/sect/war/alliance/quiz/quizRules';
import { prizeOf } from '@/sect/war/alliance/tree/treeRules';
import { phasesFrom } from '@/sect/war/alliance/warPhases';
import { WmzbProto } from '@/sect/war/alliance/wmzbProto';
import { EWMZBState } from '@/sect/war/alliance/wmzbTypes';
import { claimReply } from '../../../../server/limits';
import { isLinkOpen } from '../../../../server/links';
import { refuse, system } from '../../../../server/system';
import { claimPrizes, type Prizes } from '../../../../social/prizes';
import { standingsOf } from '../../../../social/rankings';
import { savedSect } from '../../../sectRecords';
import { cityOf, KEY, LINK, stateOf, tellPlayer, warOf, WMZB_JM } from '../allianceWar';
import { vote, votesFor } from './efforts';
import { changeOwnPart, ownPart } from './ownPart';

const GUESS = 1;

/** The rounds are over before it can be claimed, so the sects' places are final. */
const guessPrize: Prizes = {
  layer: 'lyWMZBMain',
  until: { activity: KEY },
  tally: (player) => ({ key: 'wmzb.guess', per: { round: warOf(player).startTs } }),
  all(player) {
    const { guess } = ownPart(player);
    const podium = standingsOf(player, WMZB_JM).slice(0, CHOICES);
    const tier = tierOf(
      podium.map(({ id }) => Number(id)),
      guess,
    );
    const [, prize] = gxls.getter.getYyzcBaseConfig().wmzbGuess?.find(([each]) => each === tier) ?? [];
    return [{ id: GUESS, isEarned: !!prize, goods: prizeOf(prize)?.reward ?? [] }];
  },
  taken(player) {
    changeOwnPart(player, { isGuessPaid: true });
    tellPlayer(player, { isGuessReceived: true });
  },
  unclaimed: 'mailed',
};

export default system({
  prizes: [guessPrize],

  allianceWarData(player, war) {
    const { guess, isGuessPaid } = ownPart(player, war);
    return { guessIds: [...guess], isGuessReceived: isGuessPaid };
  },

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
      if (ownPart(player, war).guess.length) return refuse(EStatusCode.DATA_CHANGE);
      changeOwnPart(player, { guess: [...ids] });
      vote(player.realm, war, ids);
      tellPlayer(player, { guessIds: [...ids] });
      return undefined;
    },

    [WmzbProto.GUESS_REWARD_RECEIVE](player) {
      if (!isLinkOpen(player, LINK)) return refuse(EStatusCode.NOT_OPEN);
      const war = warOf(player);
      if (stateOf(war) !== EWMZBState.Award) return refuse(EStatusCode.NOT_OPEN);
      return claimReply(claimPrizes(player, guessPrize, [GUESS]));
    },
  },
});
