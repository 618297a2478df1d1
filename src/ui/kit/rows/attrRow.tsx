import { gxls } from '@/config/gxls';
import { colorStr } from '@/core/text/richText';
import { convertNum } from '@/core/text/shortNumber';
import { Component } from '@/engine/component';
import { Sprite } from '@/engine/draw/sprite';
import type { Node } from '@/engine/node';
import { ref } from '@/engine/prefab/element';
import { Label } from '@/engine/text/label';
import { Layout } from '@/engine/widgets/layout';
import { showRows } from '../../frame/helpers/parts';
import { ink, size } from '../ink';
import type { Place } from '../place';
import { Rich, Text } from '../text/text';

export interface AttrLine {
  /** An attribute's id or key. It gives the icon, the name and whether numbers are shown as percentages. */
  attr?: number | string;
  /** Replaces the attribute's name, or names a line that is no attribute, such as the level. */
  name?: string;
  /** Numbers are formatted; strings are shown as they are. */
  value: number | string;
  /** The value after an upgrade, shown behind an arrow. */
  next?: number | string;
}

/** An attribute gets the first icon whose pattern matches its key. */
const ICONS: [key: RegExp, frame: string][] = [
  [/^attack/, 'ui:attr-attack'],
  [/^hp/, 'ui:attr-hp'],
  [/^mDef(Per)?$/, 'ui:attr-mDef'],
  [/^mp$/, 'ui:icon-flame'],
  [/^hit/, 'ui:icon-third-eye'],
  [/^miss/, 'ui:attr-speed'],
  [/^treat/, 'ui:icon-lotus-flower'],
  [/^def(Per)?$|^tenacity|^shield|Decr$/, 'ui:attr-def'],
  [/^critical/, 'ui:attr-crit'],
  [/Incr$/, 'ui:icon-crossed-swords'],
];

export const attrIcon = (key: string): string => ICONS.find(([pattern]) => pattern.test(key))?.[1] ?? 'ui:attr-other';

/** How an attribute is shown, by its id or key: its name, its icon and the format of its values. */
export function attrLook(attr: number | string | undefined) {
  const key = (typeof attr === 'number' ? gxls.getter.getAttrNameById(attr) : attr) ?? '';
  const row = gxls.getter.getAttrNameByName(key);
  const format = (amount: number | string) => {
    if (typeof amount === 'string') return amount;
    return row?.isPercent ? `${Number((amount / 100).toFixed(2))}%` : convertNum(Math.floor(amount));
  };
  return { name: row?.name ?? key, icon: attrIcon(key), format };
}

export class AttrRowView extends Component {
  icon!: Sprite;
  title!: Label;
  value!: Label;
  arrow!: Node;
  next!: Label;
  /** Adds the difference behind the next value: "150 (+30)". */
  showsGain = false;
  onPaper = false;

  show({ attr, name, value, next }: AttrLine): void {
    const { name: attrName, icon, format } = attrLook(attr);
    this.icon.frame = icon;
    this.title.text = name ?? attrName;
    this.value.text = format(value);
    this.arrow.active = this.next.node.active = next !== undefined;
    // A value without a successor moves to the end of the row.
    this.value.node.x = next === undefined ? this.node.width / 2 - 16 : this.arrow.x - 24;
    if (next === undefined) return;

    const gain = typeof next === 'number' && typeof value === 'number' ? next - value : 0;
    const suffix = this.showsGain && gain ? ` (${gain > 0 ? '+' : '-'}${format(Math.abs(gain))})` : '';
    const [good, bad] = this.onPaper ? [ink.darkGood, ink.darkBad] : [ink.good, ink.bad];
    this.next.text = colorStr(format(next) + suffix, gain < 0 ? bad : good);
  }
}

interface AttrRowProps extends Place {
  showsGain?: boolean;
  onPaper?: boolean;
}

const ROW = 46;

/** One attribute: icon, name, value and optionally the next value. Give it a `width`; it does not stretch. */
export function AttrRow({ showsGain = false, onPaper = false, width = 560, ...place }: AttrRowProps) {
  const nextWidth = width * (showsGain ? 0.33 : 0.2);
  const arrowX = width / 2 - nextWidth - 32;
  const valueWidth = width * 0.19;
  const line = { size: size.body, height: 36 };
  return (
    <node name="attr" width={width} height={ROW} {...place}>
      <Sprite frame={onPaper ? 'ui:paper-inset' : 'ui:panel-soft'} />
      <AttrRowView
        icon={ref('./icon', Sprite)}
        title={ref('./title', Label)}
        value={ref('./value', Label)}
        arrow={ref('./arrow')}
        next={ref('./next', Label)}
        showsGain={showsGain}
        onPaper={onPaper}
      />
      <node name="icon" x={28 - width / 2} width={30} height={30}>
        <Sprite color={onPaper ? ink.darkTitle : '#ffffff'} />
      </node>
      <Text
        name="title"
        {...line}
        align="left"
        x={54 - width / 2}
        width={arrowX - valueWidth + width / 2 - 80}
        color={onPaper ? ink.darkFaint : ink.faint}
      />
      <Text name="value" {...line} align="right" width={valueWidth} color={onPaper ? ink.dark : ink.text} />
      <node name="arrow" x={arrowX} width={24} height={24}>
        <Sprite frame="ui:sign-next" color={onPaper ? ink.darkTitle : '#ffffff'} />
      </node>
      <Rich name="next" {...line} align="left" x={arrowX + 24} width={nextWidth} />
    </node>
  );
}

export class AttrListView extends Component {
  show(lines: readonly AttrLine[]): void {
    const { node } = this;
    showRows(node, lines, (row, line) => row.getComponent(AttrRowView)!.show(line));
  }
}

/** A column of `AttrRow`s that grows downwards from its `y` or `top`. */
export const AttrList = ({ showsGain, onPaper, width = 560, ...place }: AttrRowProps) => (
  <node name="attrs" width={width} anchorY={1} {...place}>
    <AttrListView />
    <Layout type="column" spacingY={6} />
    <AttrRow width={width} showsGain={showsGain} onPaper={onPaper} active={false} />
  </node>
);
