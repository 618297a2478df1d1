import {
  AttrList,
  Enter,
  full,
  Heading,
  IconButton,
  ink,
  Layout,
  Note,
  Panel,
  type Place,
  type PrefabChildren,
  size,
  Sprite,
  Stamp,
  Text,
  TextButton,
} from '@/ui/kit';
import { CostLine } from '@/items/kit';

/** A cell of the list; the picture goes inside. */
export const SkinCell = ({ children, ...place }: Place & { children: PrefabChildren }) => (
  <Panel ground="row" name="cell" {...place}>
    {children}
    <node name="mask" top={3} bottom={3} left={3} right={3}>
      <Sprite frame="ui:panel-soft" color="#000000" />
      <node left={6} top={6} width={32} height={32}>
        <Sprite frame="ui:sign-lock" />
      </node>
    </node>
    <Text name="lv" bottom={6} height={28} size={size.note} bold color={ink.gold} outline={2} outlineColor={ink.rim} />
    <node name="use" left={6} top={6} width={32} height={32}>
      <Sprite frame="ui:mark-picked" />
    </node>
    <node name="select" {...full}>
      <Sprite frame="ui:select-frame" />
    </node>
  </Panel>
);

/** The selected skin's name, attributes, price and buttons. */
export const SkinDetails = () => (
  <node name="details" {...full}>
    <IconButton name="btnShow" icon="ui:icon-magnifying-glass" tid="PFSETTINGSKIN_SHOW" right={32} top={28} />
    <Panel bottom={16} width={672} height={316}>
      <Enter />
      <Heading name="nameL" top={14} />
      <Stamp name="worn" tid="LYSETTINGHEADMSG_WORN" right={14} top={14} scale={0.85} />
      <AttrList top={76} width={600} />
      <Note name="noTips" tid="LYSETTINGRESULT_2" y={20} size={size.body} />
      <CostLine name="spend" y={-42} />
      <node name="buttons" bottom={20} height={68}>
        <Layout spacingX={24} />
        <TextButton name="btnWear" tid="LYSETTINGHEADMSG_WEAR" metal="jade" width={220} />
        <TextButton name="btnUnlock" tid="PFSETTINGSKIN_UNLOCK" width={220} />
        <TextButton name="btnUp" tid="PFSETTINGSKIN_UP" width={220} />
      </node>
    </Panel>
  </node>
);
