import { Heading, ink, Panel, ref, Rich, size } from '@/ui/kit';
import { LyShenKaZhuLiLV } from './lyShenKaZhuLiLV';

const Bonus = ({ name, tid, y }: { name: string; tid: string; y: number }) => (
  <Panel ground="inset" y={y} width={600} height={190}>
    <Heading tid={tid} top={-4} width={260} />
    <Rich
      name={name}
      y={-20}
      size={size.body}
      color={ink.dark}
      width={560}
      height={120}
      recolor={{ '#63e172': ink.darkGood }}
    />
  </Panel>
);

export default (
  <node name="lyShenKaZhuLiLV">
    <LyShenKaZhuLiLV content={ref('content')} />
    <node name="content" width={620} height={430}>
      <Bonus name="desc1" tid="LYSHENKAZHULILV_NOW" y={104} />
      <Bonus name="desc2" tid="LYSHENKAZHULILV_NEXT" y={-108} />
    </node>
  </node>
);
