import { ETileListView, full, List, Note, ref, Rich, RichText, size, Skeleton, Sprite, Title } from '@/ui/kit';
import { LyShowReward } from './lyShowReward';

/** A dark band over the screen, with light behind it. */
export default (
  <node name="lyShowReward">
    <LyShowReward
      content={ref('content')}
      grid={ref('grid', ETileListView)}
      lbDesc={ref('lbDesc', RichText)}
      kuang={ref('kuang')}
      clickMask={ref('clickMask')}
      spine={ref('spine', Skeleton)}
    />
    <node name="clickMask" {...full} />
    <node name="content" width={720} height={0}>
      <node name="spine" y={190}>
        <Skeleton path="spine/fx/aura.gold" />
      </node>
      <node name="kuang" width={720} height={330}>
        <Sprite frame="ui:tip-band" />
        <node name="ribbon" top={-52} width={420} height={84}>
          <Sprite frame="ui:ribbon" />
          <Title tid="LYSHOWREWARD_0" size={44} y={4} color="#fff1d4" />
        </node>
        <List
          name="grid"
          cell="prefab/node/pfRewardItem"
          top={56}
          bottom={24}
          left={80}
          right={80}
          layout={{ column: 4, gap_x: 22, gap_y: 54, padding_begin: 4, padding_end: 8 }}
        />
        <Rich name="lbDesc" bottom={18} width={600} size={size.small} />
        <Note tid="LYALERT_0" bottom={-56} />
      </node>
    </node>
  </node>
);
