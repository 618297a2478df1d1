import { LyZMWarFailure } from './lyZMWarFailure';
import { WarOutcome } from './warOutcome';

export default (
  <WarOutcome tid="ZMWAR_OVER" won={false}>
    <LyZMWarFailure />
  </WarOutcome>
);
