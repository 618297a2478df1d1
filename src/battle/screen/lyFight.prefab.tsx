import { BlockInput, full, ink, ref, size, Skeleton, Sprite, Title } from '@/ui/kit';
import { CampType } from '../stage/stageTypes';
import { LyFight } from './lyFight';
import { ArtifactRow } from './parts/artifactRow';
import { BlessingButton } from './parts/blessingButton';
import { Artifacts, Blessing, Controls, Side } from './parts/hud';
import { FightControls } from './parts/fightControls';
import { SidePanel } from './parts/sidePanel';
import { BattlePanel, BossPanel, DuelPanel, FloatTemplates, SkillCloseUp } from './parts/stagePanels';
import { TitleSlot } from './titles/titleSlot';

export default (
  <node name="lyFight" {...full}>
    <LyFight
      field={ref('field')}
      controls={ref('controls', FightControls)}
      blessing={ref('blessing', BlessingButton)}
      title={ref('panel_title', TitleSlot)}
      sides={[ref('side1', SidePanel), ref('side2', SidePanel)]}
      artifacts={[ref('skillItem1', ArtifactRow), ref('skillItem2', ArtifactRow)]}
    />
    <BlockInput />
    <node name="night" {...full}>
      <Sprite frame="ui:white" color="#0a100e" />
    </node>
    <node name="bg" width={900} height={1800}>
      <Sprite />
    </node>
    <node name="shade" {...full}>
      <Sprite frame="fight:shade" />
    </node>
    <node name="topShade" top={0} left={0} right={0} height={220}>
      <Sprite frame="fight:top-shade" />
    </node>
    <node name="bgSpine">
      <Skeleton />
    </node>

    <node name="field">
      <BattlePanel />
      <node name="panel_skill">
        <Artifacts name="skillItem1" x={-40} y={-640} />
        <Artifacts name="skillItem2" x={262} y={556} scale={0.8} />
      </node>
      <FloatTemplates />
    </node>

    <node name="panel_top" top={0} width={720} height={128} safe>
      <Side name="side1" camp={CampType.LEFT} />
      <Side name="side2" camp={CampType.RIGHT} />
      <Title name="lbRound" y={-40} width={150} height={40} size={size.body} wrap={false} color={ink.gold} />
      <node name="emblem" y={14} width={60} height={60}>
        <Sprite frame="ui:icon-crossed-swords" />
      </node>
    </node>
    <node name="panel_title" top={0} width={720} height={0} safe>
      <TitleSlot />
    </node>

    <Controls />
    <SkillCloseUp />
    <BossPanel />
    <DuelPanel />
    <Blessing />
  </node>
);
