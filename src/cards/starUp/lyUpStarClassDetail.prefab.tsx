import { ETileListView, full, Grid, Mask, Panel, ref, size, Sprite, Title } from '@/ui/kit';
import { LyUpStarClassDetail } from './lyUpStarClassDetail';
import { ClassAttrs, ClassStar, StarLines } from './classStar';

const [CELL, GAP] = [{ width: 290, height: 322 }, 8];
const STAR = 62;
/** Where the stars of the four cells stand, from the middle of the sheet. */
const STARS = [0, 1, 2, 3].map(
  (index) =>
    [((index % 2) - 0.5) * (CELL.width + GAP), (0.5 - Math.floor(index / 2)) * (CELL.height + GAP) + STAR] as const,
);

export default (
  <node name="lyUpStarClassDetail">
    <LyUpStarClassDetail content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={620} height={680}>
      <Panel ground="dialog" {...full} />
      <node top={6} bottom={6} left={6} right={6}>
        <Mask />
        <node y={-750} width={1080} height={2160}>
          <Sprite frame="sprite/landscape/compassTalents" />
        </node>
        <StarLines points={STARS} height={3} color="#c8d2ff" alpha={70} />
      </node>
      <Grid name="list" top={12} bottom={12} left={12} right={12} gap={GAP}>
        <node {...CELL}>
          <ClassStar y={STAR} />
          <Title name="className" y={-48} width={260} height={44} size={size.heading} />
          <ClassAttrs y={-108} />
        </node>
      </Grid>
    </node>
  </node>
);
