import { TaskRow } from '@/items/kit';
import { MilestoneBar, MilestoneBarView } from '@/ui/kit/marks/milestoneBar';
import { Enter, ETileListView, full, Glow, ink, ItemCell, List, Panel, ref, size, Skeleton, Text } from '@/ui/kit';
import { Effect, Picture } from '../../reveal/revealPieces';
import { JIGSAW_PIECES } from '../wishRules';
import { PfDFWishCardPinTu } from './pfDFWishCardPinTu';

const [COVER_WIDTH, COVER_HEIGHT] = [208, 128];

const Cover = ({ index }: { index: number }) => (
  <Panel name="cover" ground="dialog" x={COVER_WIDTH * ((index % 3) - 1)} y={COVER_HEIGHT * (1 - Math.floor(index / 3))} width={COVER_WIDTH - 4} height={COVER_HEIGHT - 4}>
    <Glow color="#b48ce8" width={170} />
    <Picture frame="ui:icon-jigsaw-piece.violet" width={64} />
  </Panel>
); // prettier-ignore

export default (
  <node name="pfDFWishCardPinTu" {...full}>
    <PfDFWishCardPinTu
      covers={ref('covers')}
      unlockEffect={ref('ani', Skeleton)}
      stages={ref('milestones', MilestoneBarView)}
      list={ref('list', ETileListView)}
    />
    <Panel top={20} width={3 * COVER_WIDTH + 32} height={3 * COVER_HEIGHT + 32}>
      <Enter from="pop" />
      <Picture frame="sprite/landscape/violet" width={3 * COVER_WIDTH} height={3 * COVER_HEIGHT} />
      <Glow width={440} />
      <Picture frame="sprite/emblem/wishPicture" width={320} />
      <node name="covers">
        {Array.from({ length: JIGSAW_PIECES }, (_, index) => (
          <Cover index={index} />
        ))}
      </node>
      <Effect name="ani" path="spine/fx/burst.violet" active={false} />
    </Panel>
    <Panel top={448} width={672} height={224}>
      <Text name="spTipLab" tid="LYWKWISHCARDTITLE4" top={18} size={size.small} width={620} height={32} />
      <Text name="proLab" x={-250} y={4} size={size.name} bold color={ink.gold} />
      <Text name="spLab" x={-250} y={-46} size={size.small} width={150} height={30} />
      <MilestoneBar x={56} y={-8} width={420}>
        <node name="stage">
          <Glow name="shine" width={220} />
          <ItemCell name="prize" scale={0.78} />
          <Picture name="goubg" frame="ui:mark-done" width={52} />
          <Text name="need" y={-62} size={size.small} />
        </node>
      </MilestoneBar>
    </Panel>
    <List top={684} bottom={12} left={24} right={24} empty>
      <TaskRow />
    </List>
  </node>
);
