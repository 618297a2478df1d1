import { Label } from '@/engine/text/label';
import { RichText } from '@/engine/text/richText';

const poem = '云想衣裳花想容，春风拂槛露华浓。若非群玉山头见，会向瑶台月下逢。';

/** Everything that labels can do, to be looked at: `npm run shot -- pfText`. */
export default (
  <node name="pfText" width={720} height={1440}>
    <node y={640}>
      <Label text="云中仙府" font="title" size={72} color="#e3c98c" shadow="#000000a0" />
    </node>
    <node y={560}>
      <Label text="The Immortal Palace AVATAR To 12:34:56" size={28} color="#e9e2cd" />
    </node>
    <node y={500}>
      <Label text="描边 Outline 3" size={36} bold outline={3} outlineColor="#5a1e12" color="#ffd27a" />
    </node>
    <node y={440}>
      <Label text="灰色 Grey" size={32} color="#d38f3a" grey />
    </node>
    <node y={380}>
      <Label text="原价 648" size={28} color="#a9c3b6" strike />
    </node>
    <node y={250} width={560}>
      <Label text={poem} size={28} color="#e9e2cd" align="left" />
    </node>
    <node y={120} width={300} height={40}>
      <Label text="Shrinks until it fits into its box" size={32} color="#e9e2cd" />
    </node>
    <node y={60} width={300} height={40}>
      <Label text={poem} size={26} color="#e9e2cd" fit="clamp" wrap={false} />
    </node>
    <node x={-200} y={-150} height={300}>
      <Label text={'青鸾不独去\n更有携手人（仙）'} size={32} font="title" color="#e9e2cd" upright />
    </node>
    <node x={100} y={-150} width={300} height={200}>
      <Label text={'Right and\nbottom'} size={24} color="#5f9f78" align="right" verticalAlign="bottom" />
    </node>
    <node y={-340} scale={0.5}>
      <Label text="半大 Half size, small text 一二三" size={40} color="#e9e2cd" />
    </node>
    <node y={-400} angle={8}>
      <Label text="斜着写 at an angle" size={30} color="#e9e2cd" />
    </node>
    <node y={-470}>
      <Label text="小字二十号：每日首次登录可领取奖励 Small text, size 20" size={20} color="#a9c3b6" />
    </node>
    <node y={-570} width={600}>
      <RichText
        imageAtlas="ui"
        size={26}
        color="#e9e2cd"
        align="left"
        text={
          "<color=#d38f3a>橙色</c>与<color=5f9f78>绿色</color>，<b>粗体</b>、<u>下划线</u>、<size=40>大字</size>、<outline color=#b03020 width=2>描边</>和<img src='seal' width=36 height=36 />图标。<br/>Nested <color=#9468c4>violet <size=34>large</size></color>, broken <tag> and a < b."
        }
      />
    </node>
  </node>
);
