/*
 * Lays out the device settings: server fields and list, accounts, and table overrides, from top to
 * bottom. The refs hand the lists and boxes to `LyXlsCache`, which fills the rows and handles the
 * taps, so node names here must match the keys it uses there.
 */
import {
  CheckBox,
  EditBox,
  ETileListView,
  Field,
  ink,
  List,
  Panel,
  type PrefabChildren,
  ref,
  size,
  Text,
  TextButton,
  Toggle,
} from '@/ui/kit';
import { LyXlsCache } from './lyXlsCache';

const Caption = ({ tid, top }: { tid: string; top: number }) => (
  <Text tid={tid} top={top} left={16} align="left" bold color={ink.darkTitle} width={220} height={40} />
);

/**
 * `button` becomes the node name by which the drawing code finds the button. `tid` may be left out
 * where that code sets the caption itself, as it does for accounts.
 */
const Row = ({ button, tid, children }: { button: string; tid?: string; children?: PrefabChildren }) => (
  <Panel ground="rowPaper" width={572} height={68}>
    <Text name="Label" left={20} align="left" color={ink.dark} width={360} height={40} />
    <TextButton name={button} tid={tid} metal="jade" small right={10} width={170} />
    {children}
  </Panel>
);

/**
 * In an account row the field lies over the label, and the drawing code shows one or the other.
 * The overrides list has no height of its own: between its top of 724 and its bottom of 8 it gets
 * 248 of the content's 980.
 */
export default (
  <node name="lyXlsCache">
    <LyXlsCache
      content={ref('content')}
      servers={ref('servers', ETileListView)}
      accounts={ref('accounts', ETileListView)}
      overrides={ref('overrides', ETileListView)}
      ebHost={ref('ebHost', EditBox)}
      ebVersion={ref('ebVersion', EditBox)}
      xlsDebug={ref('xlsDebug', Toggle)}
    />
    <node name="content" width={600} height={980}>
      <Caption tid="PFSETTINGUSER_SERVER" top={8} />
      <TextButton name="btnLocalHost" tid="DEBUG_LOCAL" metal="jade" small top={2} right={24} width={170} />
      <Field name="ebHost" top={62} left={14} width={410} height={60} size={size.small} />
      <Field name="ebVersion" top={62} right={14} width={150} height={60} size={size.small} />
      <List name="servers" top={132} width={580} height={148} gap={8}>
        <Row button="Button" tid="DEBUG_USE" />
      </List>
      <Caption tid="DEBUG_ACCOUNTS" top={296} />
      <List name="accounts" top={344} width={580} height={300} gap={8}>
        <Row button="ok">
          <Field name="EditBox" left={10} width={370} height={52} />
        </Row>
      </List>
      <Caption tid="DEBUG_OVERRIDES" top={668} />
      <node name="xlsDebug" x={30} top={662} width={140} height={52}>
        <Toggle checkMark={ref('./box/mark')} />
        <CheckBox left={0} />
        <Text tid="DEBUG_USE" left={48} align="left" color={ink.dark} />
      </node>
      <TextButton name="btnClear" tid="DEBUG_CLEAR" metal="red" small top={662} right={24} width={170} />
      <List name="overrides" top={724} bottom={8} width={580} gap={8}>
        <Row button="Button" tid="DEBUG_DROP" />
      </List>
    </node>
  </node>
);
