import { LyZMWarSuccess } from './lyZMWarSuccess';
import { WarOutcome } from './warOutcome';

export default (
  <WarOutcome tid="ZMWAR_WON" won={true}>
    <LyZMWarSuccess />
  </WarOutcome>
);
