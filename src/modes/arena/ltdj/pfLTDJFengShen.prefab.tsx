import { EmptyNote, full, Text } from '@/ui/kit';

export default (
  <node name="pfLTDJFengShen" {...full}>
    <EmptyNote tid="LTDJ_NOBODY" icon="ui:icon-laurel-crown" />
    <node name="time" bottom={20}>
      <Text name="lastTime" tid="PFLTDJFENGSHEN_0" width={600} height={40} />
    </node>
  </node>
);
