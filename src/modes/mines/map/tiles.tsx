import { Float, Glow, Head, ink, Layout, Motes, Note, type Place, size, Sprite, Text } from '@/ui/kit';

/** The lamp that hangs at a slot, and at the kind in which the player holds one. */
const Lamp = (place: Place) => (
  <node name="lamp" width={60} height={92} {...place}>
    <Sprite frame="mines:lamp" />
  </node>
);

const Sect = (place: Place) => (
  <node name="sect" width={190} height={38} {...place}>
    <Sprite frame="ui:tip" />
    <node name="crest" x={-74} width={40} height={40}>
      <Sprite />
    </node>
    <Text name="sectName" x={16} size={size.note} width={136} height={30} wrap={false} />
  </node>
);

const Board = ({ name = 'board', ...place }: Place) => (
  <node name={name} {...place}>
    <Sprite frame="mines:board" />
  </node>
);

/** The mouth of a kind. Fog covers it until the kind before it has been held. */
export const KindTile = () => (
  <node name="kind" width={212} height={184}>
    <Glow name="light" width={320} />
    <node name="art" width={212} height={184}>
      <Sprite />
    </node>
    <Lamp />
    <node name="events" width={160} height={48}>
      <Layout spacingX={4} />
      <node name="event" width={48} height={48}>
        <Sprite />
      </node>
    </node>
    <node name="fog" y={-6} width={330} height={290}>
      <Sprite frame="mines:fog" />
      <Float reach={6} />
    </node>
    <Sect />
    <Board width={206} height={76} />
    <Text name="title" size={size.body} bold width={170} height={36} wrap={false} />
    <Note name="count" color={ink.text} width={170} height={30} wrap={false} />
  </node>
);

/** A slot with its holder. */
export const SlotTile = () => (
  <node name="slot" width={180} height={152}>
    <Glow name="light" width={260} />
    <node name="art" width={180} height={152}>
      <Sprite />
    </node>
    <node name="digging" y={10} active={false}>
      <Motes color="#ffd27a" reach={90} />
    </node>
    <Lamp />
    <Head name="head" scale={0.56} />
    <node name="marks" width={160} height={24}>
      <Layout spacingX={3} />
      {[0, 1, 2, 3, 4].map(() => (
        <node name="mark" width={24} height={24}>
          <Sprite frame="mines:mark" />
        </node>
      ))}
    </node>
    <Board name="titleBoard" width={156} height={40} />
    <Text name="title" size={size.small} bold width={124} height={30} wrap={false} />
    <Board name="holderBoard" width={226} />
    <Text name="holder" size={size.small} width={190} height={30} wrap={false} />
    <Note name="sectLine" size={size.note} width={190} height={28} wrap={false} />
  </node>
);
