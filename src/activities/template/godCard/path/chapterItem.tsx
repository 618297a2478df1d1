import { fill, Label, part, Skeleton } from '@/ui';
import { Glow, ink, type Place, size, Sprite, Text } from '@/ui/kit';
import { UIComponentBase } from '@/ui/frame/base/uiComponentBase';
import { EShenKaThemeType, themeOf } from '../godCardThemes';

/** The lamp of a chapter on the dragon's back. */
export class PfChapterItem extends UIComponentBase {
  private _theme: number = EShenKaThemeType.FIRE;

  /** What is left out stays as it is. */
  override setValue({ theme = this._theme, level }: { theme?: number; level?: string }): void {
    this._theme = theme;
    const { chapter, shade } = themeOf(theme);
    if (level) fill(this, { level });
    part(this, 'level', Label).outlineColor = shade;
    if (chapter) part(this, 'flames', Skeleton).path = `spine/activityShenKa/${chapter}`;
  }
}

export const ChapterItem = (place: Place) => (
  <node name="chapter" width={96} height={112} {...place}>
    <PfChapterItem />
    <node name="spine" active={false}>
      <Glow width={250} y={10} />
      <node name="flames" y={-40} scale={0.5}>
        <Skeleton animation="animation" />
      </node>
    </node>
    <node name="bg" width={84} height={99}>
      <Sprite />
    </node>
    <node name="lock" x={26} y={-26} width={34} height={34}>
      <Sprite frame="ui:sign-lock" />
    </node>
    <Text name="level" y={-2} size={size.large} bold outline={4} outlineColor={ink.rim} width={60} height={44} />
  </node>
);
