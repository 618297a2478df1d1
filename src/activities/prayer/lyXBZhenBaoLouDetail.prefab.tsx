import { GoodsRow } from '@/items/kit';
import { Glow, Heading, ink, Layout, type Place, ref, Rich, size, Sprite, TextButton } from '@/ui/kit';
import { LyXBZhenBaoLouDetail } from './lyXBZhenBaoLouDetail';

const Offer = ({ name, ...place }: Place & { name: string }) => (
  <node name={name} width={250} height={130} {...place}>
    <node name="icon" x={-70} top={0} width={48} height={48}>
      <Sprite />
    </node>
    <Rich name="num" align="left" x={-40} top={6} size={size.body} color={ink.dark} width={150} height={36} />
    <TextButton name="btn" bottom={0} width={240} />
  </node>
);

export default (
  <node name="lyXBZhenBaoLouDetail">
    <LyXBZhenBaoLouDetail content={ref('content')} />
    <node name="content" width={600} height={720}>
      <node name="stage" top={0} width={584} height={250}>
        <Sprite frame="treasures:stage" />
        <Glow width={360} color="#ffe2a8" />
        <node name="picture" width={150} height={150}>
          <Sprite />
        </node>
      </node>
      {/* The names in the text have a size of their own, so the text is laid out in that size. */}
      <Rich name="desc" top={262} size={32} scale={0.8} color={ink.dark} width={712} height={162} />
      <Heading tid="XB_POOL" top={400} />
      <GoodsRow name="pool" top={458} width={584} align="center" gap={12} />
      <node name="offers" bottom={0} height={130}>
        <Layout spacingX={30} />
        <Offer name="once" />
        <Offer name="multi" />
      </node>
    </node>
  </node>
);
