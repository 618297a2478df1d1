import { RankPrizesSheet } from '../../rankings/rankPrizes';
import { LyGuildFightRewardSingle } from './lyGuildFightRewardSingle';

export default <RankPrizesSheet name="lyGuildFightRewardSingle" page={LyGuildFightRewardSingle} />;
