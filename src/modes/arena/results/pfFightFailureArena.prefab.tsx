import { ArenaSheet } from './arenaPanel';
import { PfFightFailureArena } from './pfFightFailureArena';

export default (
  <node name="pfFightFailureArena">
    <PfFightFailureArena />
    <ArenaSheet />
  </node>
);
