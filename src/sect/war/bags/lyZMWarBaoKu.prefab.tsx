import { PfTileScrollView } from '@/ui/controls/list/pfTileScrollView';
import { EmptyNote, ink, ref, Rich, size, Sprite, TextButton } from '@/ui/kit';
import { LyZMWarBaoKu } from './lyZMWarBaoKu';

export default (
  <node name="lyZMWarBaoKu">
    <LyZMWarBaoKu content={ref('content')} svList={ref('feed', PfTileScrollView)} />
    <node name="content" width={600} height={820}>
      <node name="pfItem" width={584} height={84} active={false}>
        <node left={6} top={10} width={30} height={30}>
          <Sprite frame="ui:icon-locked-chest.ink" />
        </node>
        <Rich name="txt1" align="left" left={48} top={8} anchorY={1} size={size.small} color={ink.dark} width={528} />
      </node>
      <node name="feed" top={8} bottom={100} width={584}>
        <PfTileScrollView itemPs={[ref('pfItem')]} />
      </node>
      <EmptyNote name="withoutTip" tid="ZMWAR_NO_BOXES" active={false} />
      <TextButton name="btn" tid="LYZMWARJMBAG_0" bottom={8} width={260} height={80} />
    </node>
  </node>
);
