import { ArenaSheet } from './arenaPanel';
import { PfFightSuccessArena } from './pfFightSuccessArena';

export default (
  <node name="pfFightSuccessArena">
    <PfFightSuccessArena />
    <ArenaSheet />
  </node>
);
