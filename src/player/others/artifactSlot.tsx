import { EXlsName, gxls } from '@/game';
import { fill, type Node, part, productStars } from '@/ui';
import { full, ink, type Place, size, Sprite, Text } from '@/ui/kit';
import { Atlas } from '@/core/constants/assetNames';
import type { WornArtifact } from '../otherPlayer';

export const ArtifactSlot = (place: Place) => (
  <node name="artifact" width={100} height={100} {...place}>
    <node name="empty" {...full}>
      <Sprite frame="ui:paper-inset" />
      <node width={52} height={52} opacity={70}>
        <Sprite frame="ui:icon-sword-brandish" color={ink.darkTitle} />
      </node>
    </node>
    <node name="bg" {...full}>
      <Sprite />
    </node>
    <node name="icon" width={84} height={84}>
      <Sprite />
    </node>
    <node name="stars" y={-38}>
      <node name="star" width={24} height={24}>
        <Sprite />
      </node>
    </node>
    <Text name="lv" x={44} y={34} align="right" size={size.note} bold outline={2} outlineColor={ink.rim} />
  </node>
);

/** An artifact is pictured by the skill that it lends. */
export function drawArtifact(slot: Node, artifact: WornArtifact | undefined): void {
  const { getter } = gxls;
  const row = getter.getByIdAndName(EXlsName.SHEN_QI, artifact?.id);
  const skill = getter.getByIdAndName(EXlsName.SKILL_BASE, row?.equipSkill);
  const icon = getter.getByIdAndName(EXlsName.TXT_SKILL, skill?.txtSkill)?.icon;
  fill(slot, {
    empty: !row,
    bg: { frame: row ? `${Atlas.ITEM}:q_${row.quality}` : null },
    icon: { frame: icon ? `${Atlas.SKILL}:${icon}` : null },
    lv: artifact?.lv || '',
  });
  productStars(part(slot, 'stars'), artifact?.star ?? 0, -6);
}
