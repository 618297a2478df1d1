import { EditBox, full, ink, Label, ref, size, Skeleton, Sprite, Text, TextButton, Title, Toggle } from '@/ui/kit';
import { LyCreateUserForVideo } from './lyCreateUserForVideo';
import { Traveller } from './traveller';

/** A round button for choosing one of the two genders. */
const Figure = ({ name, x }: { name: 'nan' | 'nv'; x: number }) => (
  <node name={name} x={x} bottom={262} width={150} height={150}>
    <node name="spine">
      <Skeleton path={`spine/startup/${name}`} />
    </node>
  </node>
);

export default (
  <node name="lyCreateUserForVideo" {...full}>
    <LyCreateUserForVideo
      btn={ref('btn')}
      btnRandom={ref('btnRandom')}
      lbContent={ref('lbContent', EditBox)}
      lb={ref('lb', Label)}
      imgPlayer={ref('imgPlayer')}
      quMing={ref('quMing', Skeleton)}
      lb41a={ref('lb41a')}
      chongji={ref('chongji', Skeleton)}
      bg={ref('bg', Skeleton)}
      btnToggle={ref('btnToggle', Toggle)}
      lbAutoEnter={ref('lbAutoEnter', Label)}
      nan={ref('nan')}
      nv={ref('nv')}
    />
    <Traveller />
    <node name="chongji" bottom={800} active={false}>
      <Skeleton path="spine/fx/burst.gold" />
    </node>
    <node name="quMing" top={84} safe>
      <Skeleton path="spine/startup/name" />
      <Title
        name="lb41a"
        tid="LYCREATEUSER_6"
        width={640}
        height={70}
        size={size.title}
        outline={3}
        outlineColor={ink.rim}
      />
    </node>
    <node name="caption" x={270} bottom={980}>
      <Title name="lb" size={64} upright outline={3} outlineColor={ink.rim} />
    </node>
    <Figure name="nan" x={-256} />
    <Figure name="nv" x={256} />
    <node name="lbContent" bottom={300} width={300} height={76}>
      <Sprite frame="ui:edit" />
      <EditBox align="center" size={size.large} color={ink.text} padding={52} />
    </node>
    <node name="btnRandom" bottom={306} x={112} width={64} height={64}>
      <node width={52} height={52}>
        <Sprite frame="ui:icon-perspective-dice-six-faces-random" />
      </node>
    </node>
    <node name="btn" bottom={150} width={300} height={92}>
      <node name="spine">
        <Skeleton path="spine/startup/call" />
      </node>
      <TextButton tid="LYCREATEUSER_5" {...full} width={300} height={92} />
    </node>
    <Text name="lbAutoEnter" bottom={254} size={size.small} color={ink.text} outline={2} outlineColor={ink.rim} />
    <node name="btnToggle" bottom={84} width={260} height={48}>
      <Toggle checkMark={ref('./mark')} transition="none" />
      <node width={34} height={34} x={-100}>
        <Sprite frame="ui:check" />
      </node>
      <node name="mark" width={34} height={34} x={-100}>
        <Sprite frame="ui:check-on" />
      </node>
      <Text tid="LYCREATEUSER_2" x={-72} align="left" size={size.small} />
    </node>
  </node>
);
