import { EEffectAudioSource } from '@/ui/controls/effects/eEffectAudioSource';
import { full, Note, type PrefabChildren, Rich, size, Skeleton, Sprite, Title, Veil } from '@/ui/kit';

/** The look of a `RewardPopUp`: a dark band across the screen, with light behind it. */
export const RewardBand = ({ height, children }: { height: number; children: PrefabChildren }) => (
  <>
    <Veil />
    <node name="clickMask" {...full} />
    <node name="content" width={720} height={0}>
      <EEffectAudioSource clip="audio/reward" />
      <node name="spine" y={height / 2 + 25}>
        <Skeleton path="spine/fx/aura.gold" />
      </node>
      <node name="kuang" width={720} height={height}>
        <Sprite frame="ui:tip-band" />
        <node name="ribbon" top={-52} width={420} height={84}>
          <Sprite frame="ui:ribbon" />
          <Title tid="LYSHOWREWARD_0" size={44} y={4} color="#fff1d4" />
        </node>
        {children}
        <Rich name="lbDesc" bottom={18} width={600} size={size.small} />
        <node bottom={-66} width={400} height={48}>
          <Note name="lbTip" tid="LYALERT_0" />
        </node>
      </node>
    </node>
  </>
);
