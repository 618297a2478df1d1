/*
 * Lays out the screen before a match: the rival's teams above, the own ones below, with a bridge
 * in each column. `LyXLDCFight` gets the team panels and the held copies as references, but finds
 * the player lines, fog, buttons and `attempts` by name, so these names have to match its keys.
 * `heldCard` and `heldTeam` stay inactive until a drag starts. The switch for skipping stores its
 * choice under `SKIP_KEY`, which the component reads when the fight is requested.
 */
import { PlayerHead } from '@/player/head';
import {
  Backdrop,
  Enter,
  full,
  IconButton,
  ink,
  LittleCard,
  Note,
  outlined,
  Panel,
  type Place,
  ref,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { KeepFighting } from '../../../trials/kit/pieces';
import { LyXLDCFight, SKIP_KEY } from './lyXLDCFightReady';
import { TeamPanel, TeamPanelView } from './teamPanel';

/**
 * One column for each team, at x -238, 0 and 238. The same number names the panels, the bridge and
 * the formation button and orders the references, so it doubles as the team's index. There must be
 * a column for every team that `sides.ts` builds, since `init` looks up a panel for each.
 */
const COLUMNS = [0, 1, 2];
const xOf = (column: number) => 238 * (column - 1);

/**
 * Used for both players; the name passed in with the place tells `showPlayer` which line to fill.
 * The place is spread last, so it can override the default width and height.
 */
const PlayerLine = ({ tid, ...place }: Place & { tid: string }) => (
  <Panel ground="soft" width={700} height={86} {...place}>
    <PlayerHead x={-296} scale={0.72} />
    <Text name="playerName" x={-238} y={16} align="left" bold width={330} height={36} wrap={false} />
    <Text name="lv" x={-238} y={-20} align="left" size={size.note} color={ink.gold} width={176} height={30} />
    <Note name="sName" x={-54} y={-20} align="left" width={176} height={30} />
    <Title tid={tid} x={330} align="right" size={size.heading} width={200} height={44} />
  </Panel>
);

/** Above their three teams, below the own ones, and a bridge between each two. */
export default (
  <node name="lyXLDCFightReady" {...full}>
    <LyXLDCFight
      rivalTeams={COLUMNS.map((column) => ref(`enemy${column}`, TeamPanelView))}
      ownTeams={COLUMNS.map((column) => ref(`own${column}`, TeamPanelView))}
      heldCard={ref('heldCard')}
      heldTeam={ref('heldTeam', TeamPanelView)}
    />
    <Backdrop scene="threeTeams" />
    <node name="field" top={TITLE_BAR} bottom={0} left={0} right={0} safe>
      <PlayerLine name="rival" tid="LYXLDC_100" y={522} />
      {COLUMNS.map((column) => (
        <node name={`bridge${column}`} x={xOf(column)} y={163} width={130} height={150}>
          <Sprite frame="ladder:bridge" />
          <Enter delay={0.3 + 0.08 * column} />
          <node name="fog" y={26} width={210} height={170}>
            <Sprite frame="ladder:mist" />
          </node>
        </node>
      ))}
      {COLUMNS.map((column) => (
        <TeamPanel look="enemy" name={`enemy${column}`} x={xOf(column)} y={354} />
      ))}
      {COLUMNS.map((column) => (
        <TeamPanel look="own" name={`own${column}`} x={xOf(column)} y={-28} />
      ))}
      {COLUMNS.map((column) => (
        <node name="tools" x={xOf(column)} y={-172}>
          <node name="exchange" x={-52} width={44} height={44} opacity={190}>
            <Sprite frame="ui:icon-cycle" />
          </node>
          <IconButton name={`btnFormation${column}`} icon="ui:icon-card-pick" x={52} scale={0.72} />
        </node>
      ))}
      <Note tid="LYXLDC_102" y={-216} color={ink.text} width={680} height={32} {...outlined} />
      <PlayerLine name="self" tid="LYXLDC_101" y={-282} />
      <TextButton name="btnFight" tid="LYXLDC_MATCH" y={-392} width={300} height={92} />
      <Text name="attempts" y={-458} size={size.small} width={400} height={32} {...outlined} />
      <KeepFighting y={-506} tid="LYXLDC_SKIP" storageKey={SKIP_KEY} />
      <LittleCard name="heldCard" active={false} />
      <TeamPanel look="own" name="heldTeam" active={false} />
    </node>
    <TitleBar />
  </node>
);
