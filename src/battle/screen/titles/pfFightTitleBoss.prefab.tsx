/*
 * Lays out the boss panel, with the damage on the left and the name, hit points and icon on the
 * right. The component fills `damage`, `icon`, `name` and `hp` by these node names, so they must
 * match there.
 */
import { ink, Note, size, Sprite, Text, Title } from '@/ui/kit';
import { PfFightTitleBoss } from './pfFightTitleBoss';

export default (
  <node name="pfFightTitleBoss">
    <PfFightTitleBoss />
    <Note tid="FIGHT_FLOAT_TOTAL" x={-344} y={-28} align="left" />
    <Text name="damage" x={-344} y={-66} align="left" bold size={size.heading} color={ink.gold} />
    <node name="icon" x={308} y={-48} width={80} height={80}>
      <Sprite />
    </node>
    <Title
      name="name"
      x={258}
      y={-32}
      align="right"
      width={214}
      height={44}
      size={size.heading}
      wrap={false}
      color={ink.alarm}
    />
    <Note name="hp" x={258} y={-72} align="right" />
  </node>
);
