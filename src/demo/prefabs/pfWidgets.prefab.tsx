import { Mask } from '@/engine/draw/mask';
import { Sprite } from '@/engine/draw/sprite';
import { ref } from '@/engine/prefab/element';
import { Label } from '@/engine/text/label';
import { Button } from '@/engine/widgets/button';
import { EditBox } from '@/engine/widgets/editBox';
import { Layout } from '@/engine/widgets/layout';
import { PageView } from '@/engine/widgets/pageView';
import { ProgressBar } from '@/engine/widgets/progressBar';
import { ScrollBar } from '@/engine/widgets/scrollBar';
import { ScrollView } from '@/engine/widgets/scrollView';
import { Slider } from '@/engine/widgets/slider';
import { Toggle } from '@/engine/widgets/toggle';

const paper = '#e9e2cd';

const Push = ({ text, width = 150 }: { text: string; width?: number }) => (
  <node name={text} width={width} height={70}>
    <Sprite frame="ui:button-gold" />
    <Button transition="scale" />
    <node>
      <Label text={text} size={26} color="#2c2111" />
    </node>
  </node>
);

const Row = ({ index }: { index: number }) => (
  <node name={`row${index}`} width={600} height={index % 4 === 3 ? 110 : 90}>
    <Sprite frame="ui:panel" />
    {index % 4 === 3 ? (
      <node name="strip" width={580} height={90}>
        <Mask />
        <ScrollView horizontal vertical={false} content={ref(`strip${index}`)} />
        <node name={`strip${index}`} anchorX={0} height={80}>
          <Layout spacingX={12} />
          {Array.from({ length: 9 }, (_, button) => (
            <Push text={`${index}-${button}`} />
          ))}
        </node>
      </node>
    ) : (
      <>
        <node x={-160}>
          <Label text={`第 ${index} 行 Row ${index}`} color={paper} />
        </node>
        <node x={200}>
          <Push text="领取" />
        </node>
      </>
    )}
  </node>
);

/** Every widget, to be tried out: "?prefab=pfWidgets" on the development server. */
export default (
  <node name="pfWidgets">
    <node name="list" width={620} height={560} top={40}>
      <ScrollView content={ref('rows')} />
      <node name="view" width={620} height={560}>
        <Mask />
        <node name="rows" anchorY={1} width={600}>
          <Layout type="column" spacingY={8} />
          {Array.from({ length: 30 }, (_, index) => (
            <Row index={index} />
          ))}
        </node>
      </node>
      <node name="scrollBar" width={6} right={-6} top={0} bottom={0}>
        <ScrollBar scrollView={ref('list', ScrollView)} handle={ref('scrollHandle')} />
        <node name="scrollHandle" width={6}>
          <Sprite frame="ui:panel" />
        </node>
      </node>
    </node>

    <node name="pages" width={600} height={160} top={640}>
      <Mask />
      <PageView content={ref('pageRow')} />
      <node name="pageRow" height={160}>
        {['春', '夏', '秋', '冬'].map((season) => (
          <node name={season} width={600} height={160}>
            <Sprite frame="ui:panel" />
            <node>
              <Label text={season} font="title" size={90} color="#e3c98c" />
            </node>
          </node>
        ))}
      </node>
    </node>

    <node name="controls" width={600} height={400} top={840}>
      <node name="slider" width={400} height={24} x={-60} y={150}>
        <Sprite frame="ui:panel" />
        <Slider handle={ref('knob')} progress={0.3} />
        <node name="knob" width={56} height={56}>
          <Sprite frame="ui:seal" />
        </node>
      </node>
      <node name="toggle" width={60} height={60} x={240} y={150}>
        <Sprite frame="ui:panel" />
        <Toggle checkMark={ref('tick')} isChecked />
        <node name="tick" width={40} height={40}>
          <Sprite frame="ui:seal" />
        </node>
      </node>
      <node name="progress" width={560} height={26} y={70}>
        <Sprite frame="ui:panel" />
        <ProgressBar bar={ref('fill')} progress={0.6} />
        <node name="fill" anchorX={0} x={-280} height={26}>
          <Sprite frame="ui:button-gold" />
        </node>
      </node>
      <node name="edit" width={560} height={64} y={-10}>
        <Sprite frame="ui:panel" />
        <EditBox placeholder="请输入名字 Your name" maxLength={8} />
      </node>
      <node name="notes" width={560} height={120} y={-120}>
        <Sprite frame="ui:panel" />
        <EditBox multiline text={'几行字\nSome lines'} />
      </node>
    </node>
  </node>
);
