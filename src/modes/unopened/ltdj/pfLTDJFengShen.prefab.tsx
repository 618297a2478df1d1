/*
 * Sets a champion's stand with a title badge over it. There is no script on its root, so
 * LyLTDJMain has no `init` to call.
 */
import { TitleBadge } from '@/player/head';
import { EmptyNote, full, Text } from '@/ui/kit';
import { Champion } from './champion';

export default (
  <node name="pfLTDJFengShen" {...full}>
    <Champion scale={0.8}>
      <TitleBadge y={420} />
    </Champion>
    <EmptyNote tid="LTDJ_NOBODY" icon="ui:icon-laurel-crown" />
    <node name="time" bottom={20}>
      <Text name="lastTime" tid="PFLTDJFENGSHEN_0" width={600} height={40} />
    </node>
  </node>
);
