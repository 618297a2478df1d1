import { StageScreen } from './stageScreen';

export default <StageScreen name="lyStageRewardsXInMo" scene="heartDemons" art="trial-heartDemons" />;
