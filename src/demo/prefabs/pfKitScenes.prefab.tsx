import { full, Sprite, Title } from '@/ui/kit';

const settings = [
  ['Peaks', 'Lake', 'Clouds', 'Hall'],
  ['Cave', 'Court', 'Arena', 'Chasm'],
  ['Grove', 'Shaft', 'Street', 'Field'],
];

/** One sample of each setting that `backdrop()` paints. */
export default (
  <node name="pfKitScenes" {...full}>
    {settings.map((row, y) =>
      row.map((setting, x) => (
        <node x={(x - 1.5) * 180} y={(1 - y) * 370} width={176} height={352}>
          <Sprite frame={`sprite/landscape/sample${setting}`} />
          <Title text={setting.toLowerCase()} y={-140} />
        </node>
      )),
    )}
  </node>
);
