import { RankList } from './pfPaiHangBang';

/** The rank list that `createRank` builds. It fills its host. */
export default <RankList />;
