import { CompCountDown, ink, outlined, type Place, ref, size, Sprite, Text } from '@/ui/kit';
import { leadingButtons, type MainButton } from './mainButtons';
import { PfChangeActivityBtns } from './pfChangeActivityBtns';

const CAPTION = 26;
const TIME = 24;

/** A round button of the main screen, with an icon, a caption and a countdown. */
export const RoundButton = ({
  name,
  icon,
  timed,
  task,
  faces,
  small = false,
  ...place
}: MainButton & Place & { small?: boolean }) => {
  const side = small ? 62 : 72;
  const footnote = { top: side + CAPTION - 2, width: 100, height: TIME, size: size.note, color: ink.gold, ...outlined };
  return (
    <node
      name={name}
      width={small ? 74 : 100}
      height={side + CAPTION + (timed || task === 'progress' ? TIME : 0) + 6}
      {...place}
    >
      {faces && <PfChangeActivityBtns btn={ref('./icon/picture')} btnSpr={faces} isStartInitShow={false} />}
      {leadingButtons.includes(name) && (
        <node name="shine" top={2 - side / 2} width={side * 2} height={side * 2} active={false}>
          <Sprite frame="ui:glow" color="#ffd98a" blend="add" />
        </node>
      )}
      <node name="icon" top={2} width={side} height={side}>
        <Sprite frame="ui:round" />
        <node name="picture" width={side * 0.66} height={side * 0.66}>
          <Sprite frame={icon} />
        </node>
      </node>
      <Text
        name="txt"
        tid={`BTN_${name}`}
        top={side}
        width={small ? 74 : 100}
        height={CAPTION}
        size={size.small}
        {...outlined}
      />
      {task && (
        <node name="finish" left={8} top={0} width={30} height={30} active={false}>
          <Sprite frame="ui:mark-picked" />
        </node>
      )}
      {task === 'progress' && <Text name="num" {...footnote} />}
      {timed && (
        <Text name="lb_time" {...footnote}>
          <CompCountDown />
        </Text>
      )}
    </node>
  );
};
