import { Mask, Motes, Sprite } from '@/ui/kit';

/** The picture of a building at the top of its dialog: the landmark of the backdrop "picture". */
export const Banner = ({ scene }: { scene?: string }) => (
  <node name="banner" top={4} width={576} height={300}>
    <node width={572} height={296}>
      <Mask />
      <node name="picture" y={-196} width={576} height={1152}>
        <Sprite frame={scene ? `sprite/landscape/${scene}` : null} />
      </node>
      <Motes reach={260} />
    </node>
    <node width={576} height={300}>
      <Sprite frame="ui:panel-line" />
    </node>
  </node>
);
