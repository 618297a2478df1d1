import { StageScreen } from './stageScreen';

export default <StageScreen name="lyStageRewards" scene="tower" art="trial-tower" />;
