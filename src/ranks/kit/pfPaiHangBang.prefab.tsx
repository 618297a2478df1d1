import { RankList } from './pfPaiHangBang';

/** What `createRank` builds; it fills its host. */
export default <RankList />;
