import { full, ink, Label, ref, Rich, RichText, size, Skeleton, Sprite, Title } from '@/ui/kit';
import { GuideTalk } from './guideTalk';
import { PfGuideTopBtns } from './pfGuideTopBtns';
import topBtns from './pfGuideTopBtns.prefab';

const PANEL_HEIGHT = 236;

/** The dialogue panel at the bottom of the screen: the child "talk" with its `GuideTalk`. Its toggles stand at the top. */
export const TalkPanel = ({ top = 14 }: { top?: number }) => (
  <node name="talk" {...full}>
    <GuideTalk
      nContinue={ref('./nContinue')}
      txtNode={ref('./txtNode')}
      txtBg={ref('./txtNode/txtBg')}
      tTxt={ref('./txtNode/txtBg/tTxt', RichText)}
      nameNode={ref('./txtNode/txtBg/nameNode')}
      tName={ref('./txtNode/txtBg/nameNode/tName', Label)}
      more={ref('./txtNode/txtBg/more')}
      npcNode={ref('./txtNode/npcNode')}
      cardSpine={ref('./txtNode/npcNode/cardSpine', Skeleton)}
      maskBg={ref('./maskBg')}
      guideTopBtns={ref('./top/pfGuideTopBtns', PfGuideTopBtns)}
    />
    <node name="maskBg" {...full}>
      <Sprite frame="ui:white" color="#050a09" alpha={150} />
    </node>
    <node name="nContinue" {...full} />
    <node name="txtNode" left={0} right={0} bottom={8} height={PANEL_HEIGHT} safe>
      {/* Figures stand to its left, the player to its right, both behind the sheet. */}
      <node name="npcNode" left={0} right={0} bottom={PANEL_HEIGHT - 190} height={1} anchorX={0.25} anchorY={0}>
        <node name="cardSpine" anchorY={0}>
          <Skeleton />
        </node>
      </node>
      <node name="txtBg" left={16} right={16} height={PANEL_HEIGHT}>
        <Sprite frame="ui:dialog-paper" />
        <Rich
          name="tTxt"
          left={34}
          right={34}
          top={44}
          width={620}
          height={156}
          align="left"
          verticalAlign="top"
          size={size.large}
          lineHeight={48}
          color="#644e3d"
        />
        <node name="nameNode" left={20} top={-34} width={236} height={68}>
          <Sprite frame="ui:ink-stroke" />
          <Title name="tName" size={36} color={ink.gold} y={2} width={190} height={52} />
        </node>
        <node name="more" right={26} bottom={16} width={26} height={26}>
          <Sprite frame="ui:sign-down" color="#8c6a35" />
        </node>
      </node>
    </node>
    <node name="top" top={top} right={176} width={220} height={48} safe>
      {topBtns}
    </node>
  </node>
);
