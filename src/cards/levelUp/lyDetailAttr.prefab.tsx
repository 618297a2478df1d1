import { ink, Layout, Panel, ref, Rich, size, Sprite, Text } from '@/ui/kit';
import { ATTR_SECTIONS, MAIN_ATTRS } from './attrSections';
import { LyDetailAttr } from './lyDetailAttr';

const ROW = 48;
const iconOf = (key: string) => MAIN_ATTRS.find((main) => key === main || key === `${main}Per`) ?? 'other';

const Entry = ({ name }: { name: string }) => (
  <node name={name} width={300} height={ROW}>
    <node name="icon" x={-128} width={26} height={26}>
      <Sprite frame={`ui:attr-${iconOf(name)}`} color={ink.darkTitle} />
    </node>
    <Text name="txt" x={-108} align="left" width={168} height={46} size={size.small} lineHeight={23} color={ink.dark} />
    <Text name="num" x={142} align="right" width={80} height={32} size={size.small} color={ink.darkGood} bold />
  </node>
);

export default (
  <node name="lyDetailAttr">
    <LyDetailAttr content={ref('content')} />
    <node name="content" width={620} height={900}>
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
