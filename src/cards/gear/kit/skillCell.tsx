import { EXlsName, gui, gxls } from '@/game';
import { full, Glow, ink, Panel, type Place, type PrefabChildren, Rich, size, Sprite, Text, Title } from '@/ui/kit';

export interface SkillLook {
  name: string;
  desc: string;
  icon: string | undefined;
  /** Opens the skill's details. */
  explain(): void;
}

/** The texts and icon of a row of TXT_SKILL. */
export function skillLook(txtSkill: number | undefined): SkillLook {
  const { name = '', _desc = '', icon } = gxls.getter.getByIdAndName(EXlsName.TXT_SKILL, txtSkill) ?? {};
  return {
    name,
    desc: _desc,
    icon: icon && `skill:${icon}`,
    explain: () => gui.openLayer('lySkillDetail', { id: txtSkill }),
  };
}

/** A skill's "icon" above its "name", with a frame ("select") for the chosen one. */
export const SkillCell = ({
  onPaper = false,
  children,
  ...place
}: Place & { onPaper?: boolean; children?: PrefabChildren }) => (
  <node name="skill" width={132} height={152} {...place}>
    <node y={26} width={92} height={92}>
      <node name="icon" {...full}>
        <Sprite />
      </node>
      <node name="select" width={104} height={104} active={false}>
        <Sprite frame="ui:select-frame" />
      </node>
    </node>
    <Text
      name="name"
      y={-50}
      width={132}
      height={50}
      size={size.note}
      lineHeight={24}
      verticalAlign="top"
      color={onPaper ? ink.dark : ink.text}
    />
    {children}
  </node>
);

/** A tall card for a row of four: a skill's "icon", "name" and "desc", with a frame ("select") for a chosen one. */
export const SkillCard = ({ children }: { children?: PrefabChildren }) => (
  <Panel name="skill" ground="row" width={146} height={332}>
    <Panel name="select" ground="rowOn" {...full} active={false} />
    <node y={92} width={100} height={100}>
      <Glow width={150} />
      <node width={136} height={136} opacity={170}>
        <Sprite frame="sprite/emblem/ring" />
      </node>
      <node name="icon" width={88} height={88}>
        <Sprite />
      </node>
    </node>
    <Title name="name" y={-2} width={136} height={40} size={size.body} />
    <node y={-30} width={120} height={8}>
      <Sprite frame="ui:divider" />
    </node>
    <Rich name="desc" y={-100} width={130} height={112} size={size.small} lineHeight={26} verticalAlign="top" />
    {children}
  </Panel>
);
