/*
 * Lays out the rite's full screen, with the stage buttons and a line of status on top, the open
 * stage's panel in the middle and the icon buttons below. LyLTDJMain holds references to the
 * stages and the content, and fills the other parts by name.
 */
import { Backdrop, full, IconButton, ink, Panel, ref, size, Sprite, Text, TITLE_BAR, TitleBar } from '@/ui/kit';
import { LyLTDJMain } from './lyLTDJMain';

/**
 * The order is the stage's index, which picks its name and its panel. Buttons 134 wide stand 140
 * apart, which leaves 6 between them.
 */
const STAGES = [-280, -140, 0, 140, 280];

/**
 * The content starts empty and takes the panels as they load. Put nothing else into it: switching
 * stages hides every child that isn't the shown panel.
 */
export default (
  <node name="lyLTDJMain" {...full}>
    <LyLTDJMain content={ref('content')} stages={ref('stages')} />
    <Backdrop scene="ninthHeaven" />
    <node name="stages" top={TITLE_BAR + 4} height={84} safe>
      {STAGES.map((x) => (
        <node name="stage" x={x} width={134} height={80}>
          <node name="ground" {...full}>
            <Sprite />
          </node>
          <Text name="txt" bold y={14} width={126} height={34} wrap={false} />
          <Text name="times" size={size.note} y={-18} width={126} height={26} wrap={false} />
        </node>
      ))}
    </node>
    <Panel ground="soft" top={TITLE_BAR + 94} width={704} height={52} safe>
      <Text name="round" x={-336} align="left" bold width={190} height={38} />
      <Text name="time" width={290} height={38} />
      <Text name="lv" x={336} align="right" color={ink.gold} width={190} height={38} />
    </Panel>
    <node name="content" top={TITLE_BAR + 156} bottom={176} left={8} right={8} safe />
    <Panel bottom={12} width={704} height={152} safe>
      <IconButton name="btnBattlePass" icon="ui:icon-laurel-crown" tid="LTDJ_WINNERS" x={-284} y={22} />
      <IconButton name="btnRiZhi" icon="ui:icon-scroll-quill" tid="LTDJ_LOG" x={-170} y={22} />
      <IconButton name="btnRanking" icon="ui:icon-podium" tid="TRIAL_RANKING" x={-56} y={22} />
      <IconButton name="btnShop" icon="ui:icon-shop" tid="TRIAL_SHOP" x={58} y={22} />
      <IconButton name="btnGuessingHeat" icon="ui:icon-flame" tid="LYLTDJGUESS_1" x={172} y={22} />
      <IconButton name="btnServers" icon="ui:icon-mountains" tid="LTDJ_SERVERS" x={286} y={22} />
    </Panel>
    <TitleBar tid="LTDJ_TITLE" />
  </node>
);
