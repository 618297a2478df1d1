import { EXlsName, gui, gxls } from '@/game';
import { full, ink, type Place, type PrefabChildren, size, Sprite, Text } from '@/ui/kit';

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
