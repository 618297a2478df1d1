import { Sprite } from '@/engine/draw/sprite';
import { CompCountDown } from '@/ui/controls/labels/compCountDown';
import { ink, size } from '@/ui/kit/ink';
import type { Place } from '@/ui/kit/place';
import { Text } from '@/ui/kit/text';
import type { MainButton } from './mainButtons';

const CAPTION = 26;
const TIME = 24;
const rim = { outline: 2, outlineColor: ink.rim } as const;

/** One of the round buttons around the main screen: a picture, what it is called, and how long it stays. */
export const RoundButton = ({
  name,
  icon,
  timed,
  small = false,
  ...place
}: MainButton & Place & { small?: boolean }) => {
  const side = small ? 62 : 72;
  return (
    <node name={name} width={small ? 74 : 100} height={side + CAPTION + (timed ? TIME : 0) + 6} {...place}>
      <node name="icon" top={2} width={side} height={side}>
        <Sprite frame="ui:round" />
        <node width={side * 0.66} height={side * 0.66}>
          <Sprite frame={icon} />
        </node>
      </node>
      <Text
        name="txt"
        tid={`BTN_${name}`}
        top={side}
        width={small ? 78 : 100}
        height={CAPTION}
        size={size.small}
        {...rim}
      />
      {timed && (
        <Text
          name="lb_time"
          top={side + CAPTION - 2}
          width={100}
          height={TIME}
          size={size.note}
          color={ink.gold}
          {...rim}
        >
          <CompCountDown />
        </Text>
      )}
    </node>
  );
};
