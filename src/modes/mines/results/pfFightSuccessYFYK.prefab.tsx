import { ResultSheet } from '@/battle/results/resultSheet';
import { ink, size, Sprite, Title } from '@/ui/kit';
import { PfFightSuccessYFYK } from './pfFightSuccessYFYK';

export default (
  <node name="pfFightSuccessYFYK">
    <PfFightSuccessYFYK />
    <ResultSheet>
      <node name="mine" width={640} height={130}>
        <node name="bgSp" x={-110} width={150} height={127}>
          <Sprite />
        </node>
        <Title
          name="txtL"
          x={0}
          align="left"
          size={size.heading}
          width={300}
          height={50}
          outline={2}
          outlineColor={ink.rim}
        />
      </node>
    </ResultSheet>
  </node>
);
