import { RankPrizesSheet } from '../../../rankPrizes';
import { PfWMZBRankRewardSingle } from './pfWMZBRankRewardSingle';

export default <RankPrizesSheet name="pfWMZBRankRewardSingle" page={PfWMZBRankRewardSingle} />;
