import { EditMaxLen } from '@/core/constants/texts';
import { EditBox, Field, ink, Note, Panel, ref, SignButton, size, Sprite, Text, TextButton } from '@/ui/kit';
import { LyZMSetting } from './lyZMSetting';
import { PopMenu, PopMenuView } from './popMenu';

/** One setting: its name, its value and, for officers, the button that changes it. */
const Setting = ({ name, tid, top, button }: { name: string; tid: string; top: number; button?: string }) => (
  <Panel ground="inset" top={top} width={576} height={60}>
    <Text tid={tid} align="left" left={20} width={230} height={36} color={ink.darkFaint} />
    <Text name={name} align="right" right={button ? 70 : 24} width={250} height={36} color={ink.dark} />
    {button && <SignButton name={button} sign="down" color={ink.darkTitle} right={4} width={60} height={60} />}
  </Panel>
);

export default (
  <node name="lyZMSetting">
    <LyZMSetting
      content={ref('content')}
      editName={ref('editName', EditBox)}
      declaration={ref('declaration', EditBox)}
      menu={ref('popMenu', PopMenuView)}
    />
    <node name="content" width={600} height={760}>
      <node name="btnLogo" left={16} top={6} width={128} height={128}>
        <node name="logo" width={120} height={120}>
          <Sprite />
        </node>
      </node>
      <Field name="editName" left={164} top={36} width={420} height={72} size={size.large} />
      <SignButton name="btnPencil" sign="edit" color={ink.darkTitle} right={18} top={36} />
      <Setting name="level" tid="LYZMSETTING_4" top={154} button="btnLevel" />
      <Setting name="mode" tid="LYZMSETTING_5" top={222} button="btnMode" />
      <Setting name="members" tid="LYZMZHUDIAN_1" top={290} />
      <Setting name="power" tid="LYZMZHUDIAN_20" top={358} />
      <Text tid="LYZMSETTING_1" align="left" left={24} top={432} width={400} height={36} color={ink.darkTitle} />
      <Field
        name="declaration"
        multiline
        top={472}
        width={576}
        height={190}
        size={size.body}
        maxLength={EditMaxLen.SECT_DECLARATION}
      />
      <TextButton name="btnOk" tid="OK" bottom={8} width={260} />
      <Note name="noRight" tid="LYZMSETTING_6" bottom={24} width={560} color={ink.darkFaint} />
      <PopMenu width={310} />
    </node>
  </node>
);
