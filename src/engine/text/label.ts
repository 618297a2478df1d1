import { isHeadless } from '../assets/files';
import { Renderer } from '../draw/renderer';
import { frame } from '../frame';
import type { Point, Size } from '../math';
import { drawText, type TextPlace, type TextRun } from './drawText';
import { onFontLoaded, type FontRole } from './fonts';
import { glyphs } from './glyphs';
import { cutToFit, joinLoneCharacters, layOut, layOutUpright, type Block } from './layout';
import { TextPicture } from './textPicture';

/**
 * How text and node fit each other.
 * 'grow': the node takes the text's size. 'height': the text wraps at the node's width, and the node takes its height.
 * 'shrink': the text gets smaller until it fits the node. 'clamp': what doesn't fit ends in "…".
 * 'auto': 'shrink' on a node that was given a size, 'height' when that was a width alone, else 'grow'.
 */
export type TextFit = 'auto' | 'grow' | 'height' | 'shrink' | 'clamp';

/** The minimum size that text shrinks to. Text that still doesn't fit is truncated with "…". */
const LEAST_SIZE = 18;
/** The minimum size that a text which fits shrinks to for the sake of its peers. */
const LEAST_SHARED_SIZE = 22;

/** The labels that each label shrinks together with, itself among them. */
const peers = new WeakMap<Label, readonly Label[]>();

/** Labels that were laid out or drawn while a font was loading. */
const waiting = new Set<Label>();
onFontLoaded(() => {
  const labels = [...waiting];
  waiting.clear();
  for (const label of labels) label._retypeset();
});

/** Shows text. The node's size is correct as soon as the text is set; drawing happens at most once a frame. */
export class Label extends Renderer {
  /** @internal The size that the text gave the node; a copy of the node must know it too. */
  grown: Size = { width: 0, height: 0 };

  private _text = '';
  private _size = 28;
  private _font: FontRole = 'text';
  private _bold = false;
  private _outline = 0;
  private _outlineColor = '#000000';
  private _shadow = '';
  private _shadowOffset: Point = { x: 2, y: -2 };
  private _align: 'left' | 'center' | 'right' = 'center';
  private _verticalAlign: 'top' | 'middle' | 'bottom' = 'middle';
  private _fit: TextFit = 'auto';
  private _wrap = true;
  private _maxWidth = 0;
  private _lineHeight = 0;
  private _upright = false;
  private _strike = false;
  private _block: Block<TextRun> | null = null;
  /** Whether the label changed while it was hidden. */
  private _isStale = false;
  /** The font size at which the text fits by itself, cached for its peers; 0 until it is needed. */
  private _fittingSize = 0;

  /** Makes labels shrink to one size when any of them has to, as the captions of a row of tabs should. */
  static shrinkTogether(labels: readonly Label[]): void {
    for (const label of labels) peers.set(label, labels);
    for (const label of labels) label._changed();
  }

  get text(): string {
    return this._text;
  }
  set text(value: string | number) {
    const text = String(value);
    if (text === this._text) return;
    this._text = text;
    this._changed();
  }

  /** The font size, in units. */
  get size(): number {
    return this._size;
  }
  set size(value: number) {
    this._size = value;
    this._changed();
  }

  get font(): FontRole {
    return this._font;
  }
  set font(value: FontRole) {
    this._font = value;
    this._changed();
  }

  get bold(): boolean {
    return this._bold;
  }
  set bold(value: boolean) {
    this._bold = value;
    this._changed();
  }

  /** The outline width; 0 disables it. */
  get outline(): number {
    return this._outline;
  }
  set outline(value: number) {
    this._outline = value;
    this._restyle();
  }

  get outlineColor(): string {
    return this._outlineColor;
  }
  set outlineColor(value: string) {
    this._outlineColor = value;
    this._restyle();
  }

  /** The shadow colour, optionally with alpha ("#rrggbbaa"). An empty string disables it. */
  get shadow(): string {
    return this._shadow;
  }
  set shadow(value: string) {
    this._shadow = value;
    this._repaint();
  }

  /** The shadow's offset, y up. */
  get shadowOffset(): Point {
    return this._shadowOffset;
  }
  set shadowOffset(value: Point) {
    this._shadowOffset = value;
    this._repaint();
  }

  /** The alignment of the lines within the node. */
  get align(): 'left' | 'center' | 'right' {
    return this._align;
  }
  set align(value: 'left' | 'center' | 'right') {
    this._align = value;
    this._repaint();
  }

  get verticalAlign(): 'top' | 'middle' | 'bottom' {
    return this._verticalAlign;
  }
  set verticalAlign(value: 'top' | 'middle' | 'bottom') {
    this._verticalAlign = value;
    this._repaint();
  }

  get fit(): TextFit {
    return this._fit;
  }
  set fit(value: TextFit) {
    this._fit = value;
    this._changed();
  }

  /** Whether long lines wrap in a node of fixed width. */
  get wrap(): boolean {
    return this._wrap;
  }
  set wrap(value: boolean) {
    this._wrap = value;
    this._changed();
  }

  /** The width that a growing node may reach before lines wrap; 0 means no limit. */
  get maxWidth(): number {
    return this._maxWidth;
  }
  set maxWidth(value: number) {
    this._maxWidth = value;
    this._changed();
  }

  /** The distance between lines or columns; 0 derives it from the font size. */
  get lineHeight(): number {
    return this._lineHeight;
  }
  set lineHeight(value: number) {
    this._lineHeight = value;
    this._changed();
  }

  /** Whether the text is vertical, in columns from right to left. */
  get upright(): boolean {
    return this._upright;
  }
  set upright(value: boolean) {
    this._upright = value;
    this._changed();
  }

  /** Whether the text is struck through. */
  get strike(): boolean {
    return this._strike;
  }
  set strike(value: boolean) {
    this._strike = value;
    this._restyle();
  }

  // --- Layout

  /** Returns the laid-out lines with their sizes, updating the layout first if it is stale. */
  layout(): Block<TextRun> {
    this._block ??= this._layOut();
    return this._block;
  }

  get lineCount(): number {
    return this.layout().lines.length;
  }

  /** The text runs to draw, at `scale` times the font size. */
  protected runs(scale: number): TextRun[] {
    return [this.style(this._text, scale)];
  }

  protected style(text: string, scale: number): TextRun {
    return {
      text,
      font: this._font,
      size: Math.round(this._size * scale),
      bold: this._bold,
      color: this.color,
      outline: this._outline,
      outlineColor: this._outlineColor,
      underline: false,
      strike: this._strike,
    };
  }

  private _mode(): Exclude<TextFit, 'auto'> {
    if (this._fit !== 'auto') return this._fit;
    const { width, height } = this.node;
    const isGiven = (size: number, own: number) => size > 0 && size !== own;
    if (!isGiven(width, this.grown.width)) return 'grow';
    return isGiven(height, this.grown.height) ? 'shrink' : 'height';
  }

  private _layOut(): Block<TextRun> {
    const sizes = peers.get(this)?.map((peer) => peer._sizeAlone());
    return this._layOutUpTo(sizes ? Math.max(LEAST_SHARED_SIZE, Math.min(...sizes)) : this._size);
  }

  private _sizeAlone(): number {
    if (!this.isValid) return Infinity;
    return (this._fittingSize ||= this._layOutUpTo(this._size).lines[0]?.chars[0]?.run.size ?? Infinity);
  }

  private _layOutUpTo(most: number): Block<TextRun> {
    const mode = this._mode();
    const { width, height } = this.node;
    const typeset = (scale: number, limit: number) => {
      const lineHeight = this._lineHeight * scale;
      const runs = this.runs(scale);
      return this._upright ? layOutUpright(runs, limit && height, lineHeight) : layOut(runs, limit, lineHeight);
    };
    const limit = mode === 'grow' ? this._maxWidth : !this._wrap || (mode !== 'height' && !height) ? 0 : width;
    const size = Math.min(most, this._size);
    let block = typeset(size < this._size ? size / this._size : 1, limit);
    if (mode === 'shrink') block = this._shrink(block, size, (scale) => typeset(scale, limit));
    if (mode === 'clamp') cutToFit(block, width, height);
    joinLoneCharacters(block, limit);
    if (block.isGuess) waiting.add(this);
    // A hidden label, too, has to change its size if the font arrives late.
    if (this.isValid) glyphs.users.add(this);
    return block;
  }

  private _shrink(block: Block<TextRun>, tried: number, typeset: (scale: number) => Block<TextRun>): Block<TextRun> {
    const { width, height } = this.node;
    const fits = (one: Block) => {
      // The space between lines may stick out above and below.
      const spare = one.lines[0]!.height - (one.lines[0]!.chars[0]?.run.size ?? 0);
      return !one.hasCutWords && one.width <= width + 0.5 && (!height || one.height - spare <= height + 0.5);
    };
    if (fits(block) || !width) return block;
    let [least, most] = [LEAST_SIZE, Math.ceil(tried)];
    let best = typeset(Math.min(1, least / this._size));
    if (!fits(best)) cutToFit(best, width, height);
    while (most - least > 1) {
      const size = Math.floor((least + most) / 2);
      const trial = typeset(size / this._size);
      if (fits(trial)) [least, best] = [size, trial];
      else most = size;
    }
    return best;
  }

  /** Invalidates the layout after a change of the text or its metrics. */
  protected _changed(): void {
    this._fittingSize = 0;
    this._restyle();
    peers.get(this)?.forEach((peer) => peer.isValid && peer._restyle());
    const mode = this.node && this._mode();
    if (mode !== 'grow' && mode !== 'height') return;
    const block = this.layout();
    const width = mode === 'grow' ? Math.ceil(block.width) : this.node.width;
    this.grown = { width: mode === 'grow' ? width : this.grown.width, height: Math.ceil(block.height) };
    this.node.setSize(width, this.grown.height);
  }

  private _nodeResized(): void {
    const { width, height } = this.node;
    if (width === this.grown.width && height === this.grown.height) this._repaint();
    else this._changed();
  }

  /** @internal */
  override _attached(): void {
    this.node.on('size-changed', this._nodeResized, this);
  }

  // --- Drawing

  /** @internal */
  _repaint(): void {
    if (!isHeadless) frame.unpainted.add(this);
  }

  protected override applyLook(): void {
    const { picture } = this;
    if (picture) {
      picture.alpha = this.alpha / 255;
      this.applyEffect(picture);
    }
    // The colour is applied to the characters instead of as a tint, so that the outline keeps its own.
    this._restyle();
  }

  private _restyle(): void {
    this._block = null;
    this._repaint();
  }

  /** @internal Lays the text out again after a font has loaded, because the estimated widths may have been wrong. */
  _retypeset(): void {
    if (this.isValid) this._changed();
  }

  override onEnable(): void {
    if (this._isStale) this._repaint();
  }

  /** @internal */
  _paint(): void {
    if (!this.isValid) return;
    this._isStale = !this.node.activeInHierarchy;
    if (this._isStale) return;
    let picture = this.picture as TextPicture | null;
    if (!picture) {
      if (!this._text) return;
      picture = new TextPicture();
      this.show(picture);
      frame.unpainted.delete(this);
    }
    const { width, height, anchorX, anchorY } = this.node;
    picture.begin();
    const shadow = this._shadow ? { color: this._shadow, offset: this._shadowOffset } : null;
    if (!drawText(picture, this.layout(), this.place(), shadow)) waiting.add(this);
    picture.end(-anchorX * width, (anchorY - 1) * height, width, height, this.grey);
  }

  /** Where the text lies, from the node's anchor point with y downwards. */
  protected place(): TextPlace {
    const { width, height, anchorX, anchorY } = this.node;
    const free = height - this.layout().height;
    const drop = this._verticalAlign === 'top' ? 0 : this._verticalAlign === 'bottom' ? free : free / 2;
    return { left: -anchorX * width, top: (anchorY - 1) * height + drop, width, align: this._align };
  }

  /** @internal */
  override _release(): void {
    waiting.delete(this);
    glyphs.users.delete(this);
    frame.unpainted.delete(this);
    super._release();
  }
}
