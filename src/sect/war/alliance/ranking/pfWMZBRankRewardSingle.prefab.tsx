import { RankPrizesSheet } from '../../../rankings/rankPrizes';
import { PfWMZBRankRewardSingle } from './pfWMZBRankRewardSingle';

export default <RankPrizesSheet name="pfWMZBRankRewardSingle" page={PfWMZBRankRewardSingle} />;
