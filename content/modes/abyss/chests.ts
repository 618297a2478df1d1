/*
 * Sets the goods of `symyHelpAdd` and fills the silver and gold chests, whose reward ids are fixed
 * here; silver also gives lamp oil.
 */
import { cores, jade, lanterns, rewards, starSouls, stones, thresholdStones } from '../trials/define';
import { abyssParameters, hearts, id, LAMP_OIL } from './define';

/** The rewards that `symyBoxRewards` names. */
const [SILVER, GOLD] = [id(101), id(102)];

export default [
  abyssParameters({ symyHelpAdd: [hearts(6), stones(12_000)] }),
  rewards([
    [SILVER, [stones(30_000), cores(400), starSouls(4), [LAMP_OIL, 1]]],
    [GOLD, [jade(80), thresholdStones(60), starSouls(12), lanterns(2)]],
  ]),
];
