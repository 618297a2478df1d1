/*
 * Lays out the explanation of the average level, with the level's name on a banner above the
 * rules. The rules are anchored at their top edge, so a longer text grows downwards, away from the
 * banner.
 */
import { ink, Note, ref, Rich, size, Title } from '@/ui/kit';
import { LySYLingMainHelp } from './lySYLingMainHelp';
import { SkyBanner } from './skyBanner';

export default (
  <node name="lySYLingMainHelp">
    <LySYLingMainHelp content={ref('content')} />
    <node name="content" width={600} height={500}>
      <SkyBanner art="travelVein">
        <Note tid="LYSYLINGMAINHELP_0" x={96} y={36} width={350} height={36} size={size.body} color={ink.text} />
        <Title name="level" x={96} y={-22} width={350} height={64} color="#f4bc51" />
      </SkyBanner>
      <Rich name="eDesc" align="left" x={-276} y={24} anchorY={1} width={552} color={ink.dark} />
    </node>
  </node>
);
