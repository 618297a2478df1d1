import { ResultButtons, ResultHead } from '@/battle/results/resultSheet';
import { ref } from '@/ui/kit';
import { PfFightFailureGuildFight } from './pfFightFailureGuildFight';
import { GuildFightResult, PfFightGuildFightResult } from './pfFightGuildFightResult';

export default (
  <node name="pfFightFailureGuildFight">
    <PfFightFailureGuildFight resultItem={ref('resultItem', PfFightGuildFightResult)} />
    <ResultHead tid="DUEL_DEFEAT" y={190} />
    <GuildFightResult y={6} />
    <ResultButtons y={-170} />
  </node>
);
