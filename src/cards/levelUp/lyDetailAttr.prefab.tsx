/*
 * Builds the attribute list from `ATTR_SECTIONS`: for each section a caption bar, then a grid of
 * two columns on striped ground. The grid's nodes are named after the attribute keys and the
 * captions after the section index. `LyDetailAttr` walks the same list and fills the nodes by
 * these names, so both sides must keep the naming.
 */
import { ink, Layout, Panel, ref, Rich, size, Sprite, Text } from '@/ui/kit';
import { attrIcon } from '@/ui/kit/rows/attrRow';
import { ATTR_SECTIONS } from './attrSections';
import { LyDetailAttr } from './lyDetailAttr';

const ROW = 54;
const CAMP_MEDALS = { Soil: 'ui:camp-di', Water: 'ui:camp-shui', Fire: 'ui:camp-huo', Wind: 'ui:camp-feng' };

/** A camp's attributes carry its medal; the others carry their icon in the paper's ink. */
function Icon({ attr }: { attr: string }) {
  // The camp is looked for inside the attribute's name with its capital letter, and the first
  // match wins.
  const medal = Object.entries(CAMP_MEDALS).find(([camp]) => attr.includes(camp))?.[1];
  return medal ? <Sprite frame={medal} /> : <Sprite frame={attrIcon(attr)} color={ink.darkTitle} />;
}

/** The left column has the long numbers, and the right one the long names. */
const COLUMNS = [
  { x: -302, width: 276, numWidth: 84 },
  { x: -14, width: 310, numWidth: 76 },
];

/**
 * Even indexes go left and odd ones right: index 5 stands in the right column at 2 * 54 = 108. The
 * name gets what the icon and the number leave, on the left 276 - 84 - 38 = 154.
 */
function Entry({ name, index }: { name: string; index: number }) {
  const { x, width, numWidth } = COLUMNS[index % 2]!;
  const line = { height: 32, size: size.small };
  return (
    <node name={name} x={x} top={Math.floor(index / 2) * ROW} height={ROW}>
      <node name="icon" x={18} width={28} height={28}>
        <Icon attr={name} />
      </node>
      <Text name="txt" x={38} align="left" width={width - numWidth - 38} {...line} color={ink.dark} />
      <Text name="num" x={width} align="right" width={numWidth} {...line} color={ink.darkGood} bold />
    </node>
  );
}

/**
 * A stripe lies under every second row. Fourteen keys make 7 rows, 378 high, with 4 stripes at 0,
 * 108, 216 and 324. The height assumes an even number of keys in a section.
 */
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
            {keys.map((key, index) => (
              <Entry name={key} index={index} />
            ))}
          </node>,
        ])}
      </node>
    </node>
  </node>
);
