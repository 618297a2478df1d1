import { gui } from '@/core/ui/gui';
import { Sprite } from '@/engine/draw/sprite';
import type { Node } from '@/engine/node';
import { Skeleton } from '@/engine/skeleton/skeleton';
import { EEffectAudioSource } from '@/ui/controls/effects/eEffectAudioSource';
import { EShaderUnifoms } from '@/ui/controls/effects/eShaderUnifoms';
import { PfShengJi } from '@/ui/controls/effects/pfShengJi';
import { PfSpfList } from '@/ui/controls/effects/pfSpfList';
import { TextButton } from '@/ui/kit/button';
import { Column, Sample, type Samples } from '../sample';

function burn(node: Node): void {
  const unifoms = node.childByName('figure')!.getComponent(EShaderUnifoms)!;
  gui.onclick(node.childByName('burn'), () => unifoms.to('burnThreshold', 1.6, 0, 1)?.delay(0.6).call(() => unifoms.to('burnThreshold', 0, 0, 0)).start(), true);
}

function choose(node: Node): void {
  const picture = node.childByName('picture')!;
  const { list } = picture.getComponent(PfSpfList)!;
  let index = 0;
  gui.onclick(picture, () => (picture.getComponent(Sprite)!.frame = list[++index % list.length]!), true);
}

export default {
  name: '效果',
  icon: 'ui:icon-flame',
  page: (
    <Column>
      <Sample title="EShaderUnifoms" note="burnThreshold 0 → 1" height={430} run={burn}>
        <node name="figure" x={-120} y={-190} scale={0.5}>
          <Skeleton path="spine/liHui/dragon-head" />
          <EShaderUnifoms />
        </node>
        <TextButton name="burn" text="焚化" metal="red" x={200} y={-20} />
      </Sample>
      <Sample title="PfShengJi" note="一闪而过" height={230} run={(node) => gui.onclick(node.childByName('flash'), () => node.childByName('effect')!.getComponent(PfShengJi)!.show(), true)}>
        <node name="effect" x={-120} y={-20}>
          <PfShengJi />
          <node scale={0.7}>
            <Skeleton path="spine/fx/burst.gold" />
          </node>
        </node>
        <TextButton name="flash" text="升级" x={200} y={-20} />
      </Sample>
      <Sample title="EEffectAudioSource" note="显示时播放" height={160} run={(node) => gui.onclick0(node.childByName('play'), () => node.getComponentInChildren(EEffectAudioSource)!.play(), true)}>
        <TextButton name="play" text="播放" metal="jade" y={-20}>
          <EEffectAudioSource clip="audio/levelup" playOnAwake={false} />
        </TextButton>
      </Sample>
      <Sample title="PfSpfList" note="点击换图" height={190} run={choose}>
        <node name="picture" width={110} height={110} y={-20}>
          <Sprite frame="ui:rank-1" />
          <PfSpfList list={['ui:rank-1', 'ui:rank-2', 'ui:rank-3']} />
        </node>
      </Sample>
    </Column>
  ),
} satisfies Samples;
