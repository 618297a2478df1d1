import { Bar, Enter, Note, outlined, Rich, size, Sprite, Text, Title } from '@/ui/kit';
import { ResultHead } from '../../resultSheet';
import { PfFightSuccessGeneral } from './pfFightSuccessGeneral';

export default (
  <node name="pfFightSuccessGeneral">
    <PfFightSuccessGeneral />
    <ResultHead tid="LYFIGHTSUCCESS_DONE" y={190} />
    <node name="lvBg" x={-230} y={16} width={150} height={168}>
      <Sprite frame="sprite/bossEvent/tier1" />
      <Title name="txt" y={-92} size={size.large} width={190} height={44} {...outlined} />
    </node>
    <node name="lines" x={86} y={10}>
      <Note tid="SYXS_HARM" x={-210} y={66} align="left" width={200} height={32} />
      <Title name="attack" x={-210} y={22} align="left" size={size.title} width={310} height={70} />
      <node name="newRecord" x={176} y={36} width={146} height={60} angle={6}>
        <Enter from="pop" delay={0.6} />
        <Sprite frame="ui:stamp-filled" />
        <Text name="txt" tid="SYXS_NEW_RECORD" size={size.small} bold width={124} height={40} />
      </node>
      <Bar name="progressN" look="gold" text="" x={20} y={-34} width={460} />
      <Text name="num" x={20} y={-34} size={size.note} bold width={440} height={28} {...outlined} />
      <Rich name="tips" x={20} y={-78} size={size.small} width={470} />
    </node>
  </node>
);
