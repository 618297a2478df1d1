import { gd } from '@/game';
import { Component } from '@/ui';
import { CheckBox, ink, outlined, type Place, ref, size, Sprite, Text, Toggle } from '@/ui/kit';

/** Keeps the state of its node's toggle in the player's storage. */
class StoredToggle extends Component {
  storageKey = '';

  override start(): void {
    const toggle = this.getComponent(Toggle)!;
    toggle.isChecked = gd.user.get(this.storageKey, false);
    this.node.on('toggle', () => gd.user.set(this.storageKey, toggle.isChecked));
  }
}

/** A box that the player ticks for good; by default the one that makes a tower's battles follow one another. */
export const KeepFighting = ({
  storageKey,
  tid = 'TRIAL_KEEP_FIGHTING',
  ...place
}: Place & { storageKey: string; tid?: string }) => (
  <node name="btnToggle" width={220} height={56} {...place}>
    <Toggle checkMark={ref('./box/mark')} transition="none" />
    <StoredToggle storageKey={storageKey} />
    <CheckBox x={-84} width={34} />
    <Text tid={tid} x={-58} align="left" size={size.small} {...outlined} />
  </node>
);

/** Marks a mode whose battle goes on in the background. */
export const FightTag = (place: Place) => (
  <node name="fight" width={150} height={40} active={false} {...place}>
    <Sprite frame="ui:button-red-small" />
    <Text tid="LYLLMAIN_FIGHTING" size={size.note} bold color={ink.onRed} y={1} />
  </node>
);
