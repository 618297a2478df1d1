import { Backdrop, Badge, Float, full, ink, Motes, Note, size, Sprite, Text, TitleBar } from '@/ui/kit';
import { type FestivalActivityLayer, festivalDoors } from './festivalDoors';
import { LyFestivalActivityMain } from './lyFestivalActivityMain';
import { Sway } from './sway';

const ROW = 346;
/** The middle garland's height, and how far a garland hangs below its ends at a distance from the middle. */
const MIDDLE = 140;
const sag = (x: number) => 276 * (0.25 - (x / 720) ** 2);
const garlandY = (row: number) => MIDDLE + ROW * (1 - row);

const Lantern = ({ layer, art, x, row }: FestivalActivityLayer) => (
  <node name={layer} x={x} y={garlandY(row) - sag(x) - 159} width={196} height={322} active={false}>
    <node name="lantern" top={0} anchorY={1} width={200} height={250}>
      <Sway phase={(x + 235) / 700 + row / 5} />
      <node name="img66b" {...full}>
        <Sprite frame={`festival:${art}`} />
      </node>
      <node name="imgLock" bottom={44} width={52} height={52}>
        <Sprite frame="ui:sign-lock" />
      </node>
    </node>
    <Text
      name="name"
      bottom={32}
      size={size.body}
      bold
      color={ink.gold}
      outline={2}
      outlineColor={ink.rim}
      width={206}
      height={34}
    />
    {/* Most lanterns go out together, so their times keep in the background. */}
    <Note
      name="time"
      bottom={6}
      size={size.note}
      color="#ecd6c6"
      opacity={190}
      outline={2}
      outlineColor={ink.rim}
      width={216}
      height={26}
    />
    <Note name="lbLock" bottom={4} outline={2} outlineColor={ink.rim} width={216} height={28} />
    <node name="dot" x={62} y={92} />
  </node>
);

/** A street under garlands. Each page of the festival is a lantern. */
export default (
  <node name="lyFestivalActivityMain" {...full}>
    <LyFestivalActivityMain />
    <Backdrop scene="festival" />
    <Motes color="#ffcf8a" y={-200} reach={340} />
    {[0, 1, 2].map((row) => (
      <node name="garland" y={garlandY(row) - 60 + 12} width={720} height={120}>
        <Sprite frame="sprite/festival/garland" />
      </node>
    ))}
    {festivalDoors.map((door) => (
      <Lantern {...door} />
    ))}
    {/* It just fits between the two lowest lanterns. */}
    <node name="letter" y={-330} width={104} height={93} active={false}>
      <Sprite frame="festival:letter-closed" />
      <Float reach={6} seconds={3} />
      <Badge right={-8} top={4} />
      <Note tid="FESTIVAL_LETTER" color={ink.gold} outline={2} outlineColor={ink.rim} y={-62} width={110} height={28} />
    </node>
    <TitleBar />
  </node>
);
