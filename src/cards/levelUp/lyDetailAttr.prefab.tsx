import { ink, Layout, Panel, ref, Rich, size, Sprite, Text } from '@/ui/kit';
import { attrIcon } from '@/ui/kit/rows/attrRow';
import { ATTR_SECTIONS } from './attrSections';
import { LyDetailAttr } from './lyDetailAttr';

const ROW = 54;
const CAMP_MEDALS = { Soil: 'ui:camp-di', Water: 'ui:camp-shui', Fire: 'ui:camp-huo', Wind: 'ui:camp-feng' };

/** A camp's attributes carry its medal; the others carry their icon in the paper's ink. */
function Icon({ attr }: { attr: string }) {
  const medal = Object.entries(CAMP_MEDALS).find(([camp]) => attr.includes(camp))?.[1];
  return medal ? <Sprite frame={medal} /> : <Sprite frame={attrIcon(attr)} color={ink.darkTitle} />;
}

const Entry = ({ name }: { name: string }) => (
  <node name={name} width={300} height={ROW}>
    <node name="icon" x={-128} width={30} height={30}>
      <Icon attr={name} />
    </node>
    <Text name="txt" x={-106} align="left" width={164} height={50} size={size.small} lineHeight={23} color={ink.dark} />
    <Text name="num" x={138} align="right" width={80} height={32} size={size.small} color={ink.darkGood} bold />
  </node>
);

export default (
  <node name="lyDetailAttr">
    <LyDetailAttr content={ref('content')} />
    <node name="content" width={620} height={990}>
      <node width={612} top={0} anchorY={1}>
        <Layout type="column" spacingY={6} />
        {ATTR_SECTIONS.flatMap((keys, section) => [
          <Panel ground="dialog" width={612} height={48}>
            <Rich name={`caption${section}`} size={28} color="#e7b575" />
          </Panel>,
          <node width={600} height={(keys.length / 2) * ROW}>
            {Array.from({ length: Math.ceil(keys.length / 4) }, (_, stripe) => (
              <Panel ground="inset" top={stripe * 2 * ROW} width={612} height={ROW} />
            ))}
            <node top={0} anchorY={1} width={600}>
              <Layout type="grid" columns={2} />
              {keys.map((key) => (
                <Entry name={key} />
              ))}
            </node>
          </node>,
        ])}
      </node>
    </node>
  </node>
);
