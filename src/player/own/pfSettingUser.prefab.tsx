/*
 * Lays out the player's own profile: the figure with its title at the top, a column of buttons on
 * either side, and a panel below with the head, the name, the facts, the counts and the row of
 * formation cards. The markup holds positions and fixed texts, while the component fills in the
 * values and the clicks by node name. Renaming a node here therefore means renaming its key there.
 */
import {
  Divider,
  Enter,
  full,
  IconButton,
  ink,
  Layout,
  LittleCard,
  Note,
  Panel,
  ref,
  size,
  Sprite,
  Text,
  TextButton,
} from '@/ui/kit';
import { Fact } from '../fact';
import { FigureStage } from '../figureStage';
import { PfPlayerModelBig, PlayerHead, TitleBadge } from '../head';
import { PfSettingUser } from './pfSettingUser';

/**
 * `name` is the key under which the component binds the click, and `tid` is the text shown with
 * the icon.
 */
type Door = [name: string, icon: string, tid: string];

/**
 * The order here is the order in the column, from the top down.
 */
const leftDoors: Door[] = [
  ['btnTips', 'ui:icon-tied-scroll', 'PFSETTINGUSER_NEWS'],
  ['btnAgreement', 'ui:icon-open-book', 'PFSETTINGUSER_TERMS'],
  ['btnKeFu', 'ui:icon-conversation', 'PFSETTINGUSER_SUPPORT'],
];
const rightDoors: Door[] = [
  ['btnSys', 'ui:icon-cog', 'LYSETTINGSYS_0'],
  ['btnDuiHuan', 'ui:icon-present', 'LYSETTINGDUIHUAN_0'],
  ['btnFanKui', 'ui:icon-quill-ink', 'LYSETTINGFANKUI_7'],
];

/**
 * The rest parameter passes `left` or `right` on to the node, so one component serves both edges
 * of the screen.
 */
const Doors = ({ doors, ...side }: { doors: Door[]; left?: number; right?: number }) => (
  <node top={28} width={76} anchorY={1} {...side}>
    <Layout type="column" spacingY={52} />
    {doors.map(([name, icon, tid]) => (
      <IconButton name={name} icon={icon} tid={tid} />
    ))}
  </node>
);

/**
 * Subtracting 2.5 centres six slots around 0: index 0 lies at x -265 and index 5 at 265. A step of
 * 106 with a width of 100 leaves gaps of 6. `empty` and the card share the same spot, and the
 * component shows one of them at a time.
 */
const Slot = ({ index }: { index: number }) => (
  <node name="slot" x={(index - 2.5) * 106} width={100} height={100}>
    <Panel ground="soft" name="empty" {...full}>
      <node width={40} height={40} opacity={150}>
        <Sprite frame="ui:sign-plus" />
      </node>
    </Panel>
    <LittleCard scale={0.88} />
    <Note name="name" y={-78} size={size.note} width={104} height={52} />
  </node>
);

/**
 * The panel reaches 546 above the bottom edge (16 + 530), and the stage ends at 610, which leaves
 * 64 between them. The name and its rename button share a row with a layout, so the button follows
 * the name whatever its length.
 */
export default (
  <node name="pfSettingUser" {...full}>
    <PfSettingUser sPlayer={ref('pfPlayerModelBig', PfPlayerModelBig)} panelCards={ref('panelCards')} />
    <FigureStage top={56} bottom={610} color="#bfe3ff" />
    <TitleBadge own top={8} />
    <Doors doors={leftDoors} left={28} />
    <Doors doors={rightDoors} right={28} />
    <Panel bottom={16} width={672} height={530}>
      <Enter />
      <PlayerHead name="btnIcon" left={36} top={34} />
      <node name="nameRow" left={168} top={22} anchorX={0} height={52}>
        <Layout spacingX={12} />
        <Text name="lbName" size={size.heading} bold />
        <IconButton name="btnName" icon="ui:icon-quill" scale={0.62} />
      </node>
      <node name="vipBg" right={28} top={30} width={108} height={38}>
        <Sprite frame="ui:button-gold-small" />
        <Text name="vipLv" size={size.small} bold color={ink.onGold} y={1} />
      </node>
      <Note name="lbLV" left={168} top={76} align="left" width={300} height={32} />
      <node left={168} top={116} width={30} height={30}>
        <Sprite frame="ui:icon-swords-emblem" />
      </node>
      <Text
        name="lbPower"
        left={206}
        top={110}
        align="left"
        size={size.large}
        bold
        color={ink.gold}
        width={240}
        height={42}
      />
      <TextButton name="btnGender" metal="plain" small right={22} top={92} width={120} />
      <Divider top={162} width={600} />
      <Fact label="lbID" tid="PFSETTINGUSER_ID" x={-236} top={182} width={140} />
      <TextButton
        name="btnCopy"
        tid="PFSETTINGUSER_COPY"
        metal="plain"
        small
        x={-112}
        top={194}
        width={92}
        height={46}
      />
      <Fact label="lbServer" tid="PFSETTINGUSER_SERVER" x={20} top={182} width={140} />
      <Fact label="lbZM" tid="PFSETTINGUSER_SECT" x={210} top={182} />
      <Panel ground="soft" top={262} width={628} height={80}>
        <Fact label="lbSMNum" tid="PFSETTINGUSER_CARDS" x={-210} />
        <Fact label="lbSkinNum" tid="PFSETTINGUSER_SKINS" />
        <Fact label="lbTuJianNum" tid="PFSETTINGUSER_HANDBOOK" x={210} />
      </Panel>
      <node name="panelCards" top={358} height={100}>
        {[0, 1, 2, 3, 4, 5].map((index) => (
          <Slot index={index} />
        ))}
      </node>
    </Panel>
  </node>
);
