import { Heading, ink, Panel, ref, Rich, size, Title } from '@/ui/kit';
import { LyShenKaZhuLiLV } from './lyShenKaZhuLiLV';

const Bonus = ({ name, tid, y }: { name: string; tid: string; y: number }) => (
  <Panel ground="inset" y={y} width={600} height={190}>
    <Heading tid={tid} top={-4} width={260} />
    <Rich name={name} y={-20} size={size.body} color={ink.dark} width={560} height={120} />
  </Panel>
);

export default (
  <node name="lyShenKaZhuLiLV">
    <LyShenKaZhuLiLV content={ref('content')} />
    <node name="content" width={620} height={480}>
      <Title name="title" top={4} size={size.heading} color={ink.darkTitle} width={560} height={52} />
      <Bonus name="desc1" tid="LYSHENKAZHULILV_NOW" y={68} />
      <Bonus name="desc2" tid="LYSHENKAZHULILV_NEXT" y={-140} />
    </node>
  </node>
);
