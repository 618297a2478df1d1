/*
 * Lays out the full-screen entry of the abyss: season and servers under the title bar, the shaft
 * with its lanterns in the middle, and the phase, countdown and buttons in the footer. No refs are
 * handed over, so the component reaches the nodes by name, and renaming one here means changing it
 * there. Positions are shared too: a lantern's cord grows upward from the lantern's origin and its
 * lamp hangs below it, which the component relies on when it lowers a lantern.
 */
import { BtnFormation } from '@/cards/formation/pfBtnFormation';
import {
  Backdrop,
  Enter,
  full,
  IconButton,
  ink,
  Motes,
  Note,
  outlined,
  Panel,
  size,
  Sprite,
  Text,
  TextButton,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { LyShenYuanMain } from './lyShenYuanMain';

/**
 * The panel is 8 lower than this and stands 8 above the bottom, so its top meets the lower edge of
 * the gorge at 372.
 */
const FOOTER = 372;

/** Where the four cords hang from the beam, from left to right. */
const CORDS = [-174, -58, 58, 174];

/**
 * Node name, icon and caption. The names have to match the component's own list, which binds
 * layers and red dots by them. The index minus 2 centres five buttons, from -268 to 268 in steps
 * of 134; another number of entries needs another offset.
 */
const SIDE_BUTTONS = [
  ['btnBox', 'ui:icon-locked-chest', 'ABYSS_CHESTS'],
  ['btnGift', 'ui:icon-present', 'ABYSS_PACKS'],
  ['btnRank', 'ui:icon-podium', 'ABYSS_RANKS'],
  ['btnHelpBook', 'ui:icon-spell-book', 'ABYSS_HANDBOOK'],
  ['btnDetail', 'ui:icon-calendar', 'ABYSS_SCHEDULE'],
] as const;

/** The team's four lanterns hang in the shaft, each as deep as its bearer has come. */
export default (
  <node name="lyShenYuanMain" {...full}>
    <LyShenYuanMain />
    <Backdrop scene="abyss" />
    <Motes y={-60} color="#b8fff0" />
    <node name="dates" top={TITLE_BAR} width={720} height={64} safe>
      <Text name="season" y={16} size={size.small} width={680} height={30} {...outlined} />
      <Text name="servers" y={-16} size={size.small} color={ink.faint} width={680} height={30} {...outlined} />
    </node>

    <node name="gorge" top={TITLE_BAR + 64} bottom={FOOTER} left={0} right={0} safe>
      <node name="shaft" width={720} height={660}>
        <Sprite frame="sprite/abyss/shaft" />
        <node name="floors" x={-348}>
          <Text name="floor" align="left" size={size.note} color={ink.text} width={150} height={46} {...outlined} />
        </node>
        <node name="lanterns" y={296}>
          {CORDS.map((x) => (
            <node name="lantern" x={x} width={112} height={120}>
              <node name="cord" width={3} anchorY={0}>
                <Sprite frame="ui:white" color="#cbb58a" />
              </node>
              <node name="lamp" width={62} height={88} anchorY={1}>
                <Sprite frame="sprite/abyss/lantern" />
              </node>
              <Text name="bearer" y={-102} size={size.note} width={114} height={28} {...outlined} />
            </node>
          ))}
        </node>
      </node>
    </node>

    <Panel bottom={8} width={704} height={FOOTER - 8} safe>
      <Enter delay={0.1} />
      <node name="phase" x={-280} y={112} width={112} height={112}>
        <Sprite />
      </node>
      <Text
        name="countdown"
        x={-212}
        y={132}
        align="left"
        size={size.body}
        bold
        width={540}
        height={36}
        {...outlined}
      />
      <Note name="playTime" x={-212} y={94} align="left" width={540} height={30} />
      <TextButton name="btnTeam" tid="ABYSS_TEAM" metal="jade" x={-226} y={10} width={212} height={80} />
      <TextButton name="btnState" tid="ABYSS_EXPLORE" x={26} y={10} width={270} height={84} />
      <BtnFormation x={264} y={24} />
      {SIDE_BUTTONS.map(([name, icon, tid], index) => (
        <IconButton name={name} icon={icon} tid={tid} x={134 * (index - 2)} y={-98} />
      ))}
    </Panel>
    <TitleBar />
  </node>
);
