/*
 * Builds the demo tab for effects: shader values, a level-up flash, tweens, a sound and a picture
 * that changes. Nothing is driven from outside; a tap on a button or picture starts the effect
 * through the component that sits on a node of the same sample. The run functions look up their
 * nodes once when the sample is set up, while the values to animate are read at the tap.
 */
import { byLanguage } from '@/core/text/byLanguage';
import { gui } from '@/ui/frame/gui';
import { Sprite } from '@/engine/draw/sprite';
import type { Node } from '@/engine/node';
import { ref } from '@/engine/prefab/element';
import { Skeleton } from '@/engine/skeleton/skeleton';
import { stopTweens } from '@/engine/tween';
import { EEffectAudioSource } from '@/ui/controls/effects/eEffectAudioSource';
import { EShaderUnifoms } from '@/ui/controls/effects/eShaderUnifoms';
import { PfShengJi } from '@/ui/controls/effects/pfShengJi';
import { PfSpfList } from '@/ui/controls/effects/pfSpfList';
import { ShaderNumber, ShaderVec4 } from '@/ui/controls/effects/shaderValues';
import { UIDrawBezier } from '@/ui/controls/layout/uiDrawBezier';
import { ETw } from '@/ui/controls/tween/eTw';
import { TextButton } from '@/ui/kit/buttons/button';
import { Column, Sample, type Samples } from '../sample';

function burn(node: Node): void {
  // Only the figure with this name is driven by the button. The other one has no name and takes
  // its burnThreshold from the ShaderNumber on its own node.
  const unifoms = node.childByName('figure')!.getComponent(EShaderUnifoms)!;
  gui.onclick(
    node.childByName('burn'),
    () =>
      unifoms
        .to('burnThreshold', 1.6, 0, 1)
        ?.delay(0.6)
        .call(() => unifoms.to('burnThreshold', 0, 0, 0))
        .start(),
    true,
  );
}

/** Along a curve whose four points can be moved about in the prefab. */
function fly(node: Node): void {
  // In the prefab the token rests at the same place as p2, so before the first tap it is already
  // where a flight ends.
  const token = node.childByName('token')!;
  // The component serves as the holder of the four point nodes, which the refs in the tree fill
  // in. Their positions are read again on each tap, so a point that was moved counts from the next
  // flight on.
  const { p1, c1, c2, p2 } = node.getComponent(UIDrawBezier)!;
  gui.onclick(
    node.childByName('fly'),
    () => {
      // A tap may come while the last flight is still going. Its tweens have to end before the
      // token is put back, or they would go on moving it away from p1 against the new ones.
      stopTweens(token);
      token.position = p1!.position;
      // The three tweens are started one after the other without waiting, so they run side by
      // side. The fade takes 0.3 and the other two 0.9, which makes the token opaque after a third
      // of the way while it still grows from 30 to 90.
      ETw.fadeTo(token, 0.3, 0, 255)?.start();
      ETw.sizeTo(token, 0.9, { width: 30, height: 30 }, { width: 90, height: 90 })?.start();
      ETw.bezierTo(token, 0.9, c1!.position, c2!.position, p2!.position, { easing: 'sineOut' }).start();
    },
    true,
  );
}

function choose(node: Node): void {
  const picture = node.childByName('picture')!;
  const { list } = picture.getComponent(PfSpfList)!;
  // Zero stands for the picture that the Sprite shows at first, which must therefore be the first
  // of the list.
  let index = 0;
  // The index grows without end and only its remainder picks the frame. With three pictures the
  // taps give 1, 2, 0, so rank-2, rank-3 and rank-1 again. An empty list would give no frame at
  // all, as a remainder by 0 is NaN.
  gui.onclick(picture, () => (picture.getComponent(Sprite)!.frame = list[++index % list.length]!), true);
}

export default {
  name: byLanguage('效果', 'Effects'),
  icon: 'ui:icon-flame',
  page: (
    <Column>
      <Sample title="EShaderUnifoms" note="burnThreshold 0 → 1" height={430} run={burn}>
        <node name="figure" x={-170} y={-190} scale={0.48}>
          <Skeleton path="spine/liHui/dragon-head" />
          <EShaderUnifoms />
        </node>
        <node x={80} y={-170} scale={0.34}>
          <Skeleton path="spine/liHui/dragon-head" />
          <ShaderVec4 uniform="glow" value={[1, 0.75, 0.3, 0.9]} />
          <ShaderNumber uniform="burnThreshold" range rangeInfo={{ min: 0, max: 1, inc: 0.004 }} />
          <EShaderUnifoms />
        </node>
        <TextButton name="burn" text={byLanguage('焚化', 'Burn')} metal="red" x={240} y={-20} width={160} />
      </Sample>
      <Sample
        title="PfShengJi"
        note={byLanguage('一闪而过', 'once, and gone')}
        height={230}
        run={(node) =>
          gui.onclick(
            node.childByName('flash'),
            () => node.childByName('effect')!.getComponent(PfShengJi)!.show(),
            true,
          )
        }
      >
        <node name="effect" x={-120} y={-20}>
          <PfShengJi />
          <node scale={0.7}>
            <Skeleton path="spine/fx/burst.gold" />
          </node>
        </node>
        <TextButton name="flash" text={byLanguage('升级', 'Level up')} x={200} y={-20} />
      </Sample>
      <Sample
        title="ETw"
        note={byLanguage('淡入、变大、沿曲线飞', 'fades, grows, flies along a curve')}
        height={230}
        run={fly}
      >
        <UIDrawBezier p1={ref('p1')} c1={ref('c1')} c2={ref('c2')} p2={ref('p2')} />
        <node name="p1" x={-280} y={-70} />
        <node name="c1" x={-220} y={90} />
        <node name="c2" x={-60} y={90} />
        <node name="p2" x={20} y={-30} />
        <node name="token" x={20} y={-30} width={90} height={90}>
          <Sprite frame="ui:star-4" />
        </node>
        <TextButton name="fly" text={byLanguage('飞', 'Fly')} metal="jade" x={200} y={-20} />
      </Sample>
      <Sample
        title="EEffectAudioSource"
        note={byLanguage('显示时播放', 'while it is shown')}
        height={160}
        run={(node) =>
          gui.onclick0(node.childByName('play'), () => node.getComponentInChildren(EEffectAudioSource)!.play(), true)
        }
      >
        <TextButton name="play" text={byLanguage('播放', 'Play')} metal="jade" y={-20}>
          <EEffectAudioSource clip="audio/levelup" playOnAwake={false} />
        </TextButton>
      </Sample>
      <Sample title="PfSpfList" note={byLanguage('点击换图', 'tap for the next one')} height={190} run={choose}>
        <node name="picture" width={110} height={110} y={-20}>
          <Sprite frame="ui:rank-1" />
          <PfSpfList list={['ui:rank-1', 'ui:rank-2', 'ui:rank-3']} />
        </node>
      </Sample>
    </Column>
  ),
} satisfies Samples;
