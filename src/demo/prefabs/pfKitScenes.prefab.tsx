import { full, Sprite, Title } from '@/ui/kit';

const settings = ['Peaks', 'Lake', 'Clouds', 'Hall', 'Cave'];

/** One sample of each setting that `backdrop()` paints. */
export default (
  <node name="pfKitScenes" {...full}>
    {settings.map((setting, index) => (
      <node x={((index % 3) - 1) * 240} y={index < 3 ? 240 : -240} width={236} height={472}>
        <Sprite frame={`sprite/landscape/sample${setting}`} />
        <Title text={setting.toLowerCase()} y={-190} />
      </node>
    ))}
  </node>
);
