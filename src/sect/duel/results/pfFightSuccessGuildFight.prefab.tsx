import { ResultButtons, ResultHead } from '@/battle/results/resultSheet';
import { ref } from '@/ui/kit';
import { GuildFightResult, PfFightGuildFightResult } from './pfFightGuildFightResult';
import { PfFightSuccessGuildFight } from './pfFightSuccessGuildFight';

export default (
  <node name="pfFightSuccessGuildFight">
    <PfFightSuccessGuildFight resultItem={ref('resultItem', PfFightGuildFightResult)} />
    <ResultHead tid="LYFIGHTSUCCESS_DONE" y={190} />
    <GuildFightResult y={6} />
    <ResultButtons y={-170} />
  </node>
);
