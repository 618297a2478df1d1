import { EmptyNote, ink, LittleCard, Note, Panel, ref, size, TextButton, Title } from '@/ui/kit';
import { FormationLength } from '@/cards/formation/formationTypes';
import { LyFightDetail } from './lyFightDetail';
import { SideHead } from './sideHead';

const Side = ({ name, x }: { name: string; x: number }) => (
  <Panel name={name} ground="inset" x={x} y={20} width={306} height={340}>
    <SideHead name="head" y={104} />
    {Array.from({ length: FormationLength }, (_, index) => (
      <LittleCard name={`card${index}`} x={((index % 3) - 1) * 96} y={index < 3 ? -10 : -108} scale={0.8} />
    ))}
  </Panel>
);

/** One stored battle: both sides with their cards, and the way to watch it. */
export default (
  <node name="lyFightDetail">
    <LyFightDetail content={ref('content')} />
    <node name="content" width={628} height={520}>
      <node name="pfFightDetail" active={false}>
        <Title
          name="lbTip"
          x={-304}
          y={224}
          align="left"
          size={size.heading}
          color={ink.darkTitle}
          shadow=""
          width={360}
          height={44}
        />
        <Note name="lbTime" x={304} y={222} align="right" color={ink.darkFaint} />
        <Side name="own" x={-158} />
        <Side name="enemy" x={158} />
        <TextButton name="btnPlayBack" tid="LYFIGHTSUCCESS_REPLAY" y={-208} />
      </node>
      <EmptyNote name="noTip" tid="LYFIGHTDETAIL_NONE" active={false} />
    </node>
  </node>
);
