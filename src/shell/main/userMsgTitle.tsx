import { ink, Label, outlined, PfCe, type Place, ref, size, Sprite, Text, Title } from '@/ui/kit';
import { PfHeadInfo, PlayerHead } from '@/player/head';
import { PfUserMsgTitle } from './pfUserMsgTitle';

/** The player's header on the main screen. */
export const UserMsgTitle = (place: Place) => (
  <node name="pfUserMsgTitle" width={340} height={116} {...place}>
    <PfUserMsgTitle
      expBg={ref('./expBg')}
      userExpN={ref('./expBg/fill')}
      pfHeadInfo={ref('./pfHeadInfo', PfHeadInfo)}
      userNameL={ref('./name', Label)}
      userLvL={ref('./lv', Label)}
      vipLv={ref('./vip/txt', Label)}
    />
    <PlayerHead left={4} width={100} height={100} scale={0.94} />
    <node name="head" left={0} width={100} height={100} />
    <Title
      name="name"
      left={116}
      top={0}
      width={170}
      height={40}
      size={32}
      align="left"
      color={ink.text}
      {...outlined}
    />
    <node name="vip" left={-2} bottom={-4} width={64} height={26}>
      <Sprite frame="ui:bar-gold" />
      <Text name="txt" size={size.note} color={ink.onGold} bold width={58} height={24} y={1} />
    </node>
    <Text
      name="lv"
      left={116}
      top={42}
      width={170}
      height={28}
      size={size.small}
      align="left"
      color={ink.faint}
      {...outlined}
    />
    <node name="expBg" left={116} top={72} width={150} height={8}>
      <Sprite frame="ui:track" />
      <node name="fill" anchorX={0} left={1} top={1} bottom={1}>
        <Sprite frame="ui:bar-gold" />
      </node>
    </node>
    <node name="power" left={114} top={84} width={28} height={28}>
      <Sprite frame="ui:icon-swords-emblem" />
    </node>
    <Text name="pfCe" text="0" left={146} top={84} size={size.body} bold align="left" color={ink.gold} {...outlined}>
      <PfCe />
    </Text>
  </node>
);
