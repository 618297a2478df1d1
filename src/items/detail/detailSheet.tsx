import { BlockInput, Layout, Sprite } from '@/ui/kit';

/** A sheet that grows with its sections. */
export const DetailSheet = () => (
  <node name="kuang" width={620}>
    <Sprite frame="ui:dialog" />
    <BlockInput />
    <Layout type="column" spacingY={20} paddingTop={34} paddingBottom={34} />
  </node>
);
