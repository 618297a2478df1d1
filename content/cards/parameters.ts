import { range } from '../numbers';
import { parameters } from '../parameters';
import { pointId } from '../shell/points';
import { campFragment, universalCard } from './spares';
import { breakLevels } from './levels';

export default parameters({
  // Room for cards
  cardInitial: 200,
  cardMax: 500,
  cardIncrement: 10,
  cardExpend: [[202, 50]],

  cardBiographyStars: [1, 6, 9],

  // Composing and spending
  cardMixMax: 10,
  universalCard: range(1, 9).map((star) => [star, universalCard(star)]),
  cardCampFragment: range(1, 7).map((camp) => [camp, campFragment(camp)]),

  // Levels: up to the first number five at once; the breakthroughs
  level5Open: [[1, 60]],
  breakActivation: [breakLevels],
  cardResetLv: 60,
  cardResetInLv: 20,
  cardResetSpends: [[202, 50]],
  cardResetInSpends: [[202, 50]],

  // Stars at which gear slots open
  cardEquipSlot: 1,
  cardLFuBaoSlot: 4,
  cardRFuBaoSlot: 5,
  cardMagicSlot: 5,
  shenQiLimit: [1, 20, 35, 50].map((level) => [pointId('actorLevel'), level]),

  // The array of resonance
  resonanceLimitNum: 30,
  resonanceInitNum: 5,
  resonanceInitSpends: [[215, 100]],
  resonanceInSpends: [[215, 100]],
  resonanceOtherInitial: [[202, 50]],
  resonanceOtherSpends: [[5, 202, 20], [10, 202, 40], [25, 202, 60]],
  resonanceTimeSpends: [[202, 30]],
  resonanceTime: 720,
}); // prettier-ignore
