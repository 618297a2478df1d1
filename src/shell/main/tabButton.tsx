/*
 * Draws one tab with its icon and caption, and keeps the marks for its other states as inactive
 * children: a gold copy for the selected tab, a lock and, on the HOME tab only, a battle sign.
 * They are switched by node name, as TabLocks does with lock, so the names must stay.
 */
import { ink, Sprite, Title } from '@/ui/kit';
import { HOME } from './mainTabs';

export const TAB_WIDTH = 144;
/**
 * The chat strip and the small buttons stand 8 units above this height, at 140.
 */
export const TAB_HEIGHT = 132;

/** A tab of the main screen, named after its layer. */
export const TabButton = ({ layer, icon, index }: { layer: string; icon: string; index: number }) => (
  <node name={layer} width={TAB_WIDTH} height={TAB_HEIGHT}>
    <node name="icon" y={14} width={62} height={62}>
      <Sprite frame={icon} color="#8fb0a3" />
    </node>
    <Title
      name="txt"
      tid={`SCMAIN_4,${index}`}
      y={-40}
      size={30}
      width={TAB_WIDTH - 10}
      height={38}
      color={ink.faint}
    />
    <node name="light" width={TAB_WIDTH} height={TAB_HEIGHT} active={false}>
      <node y={14} width={66} height={66}>
        <Sprite frame={icon} />
      </node>
      <Title tid={`SCMAIN_4,${index}`} y={-40} size={30} width={TAB_WIDTH - 10} height={38} color={ink.gold} />
    </node>
    <node name="lock" x={30} y={-6} width={34} height={34} active={false}>
      <Sprite frame="ui:sign-lock" />
    </node>
    {layer === HOME && (
      <node name="ZMWarWarning" x={-44} y={40} width={36} height={36} active={false}>
        <Sprite frame="ui:sign-battle" />
      </node>
    )}
  </node>
);
