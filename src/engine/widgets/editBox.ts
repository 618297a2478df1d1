import { Component } from '../component';
import '../input/input';
import type { NodeTouch } from '../input/touch';
import { Node } from '../node';
import { stage } from '../stage';
import { charactersOf } from '../text/characters';
import { faceOf } from '../text/fonts';
import { Label } from '../text/label';

declare module '../node' {
  interface NodeEvents {
    'editing-began': [box: EditBox];
    /** The player has changed the text. Setting `text` in code raises no event. */
    'text-changed': [box: EditBox];
    /** The player has typed more than `maxLength` characters, and the rest was dropped. */
    'text-cut': [box: EditBox];
    'editing-ended': [box: EditBox];
    /** The player has pressed Enter. Editing ends right afterwards. */
    'editing-return': [box: EditBox];
  }
}

type Field = HTMLInputElement | HTMLTextAreaElement;

/**
 * A text input of one or several lines. During editing a DOM element covers the node, so all of the device's input
 * methods work. At other times a label shows the text.
 */
export class EditBox extends Component {
  /** The box that the player writes in. */
  static active: EditBox | null = null;

  placeholderColor = '#8a9a90';
  color = '#e9e2cd';
  size = 26;
  align: 'left' | 'center' | 'right' = 'left';
  padding = 14;
  /** The maximum number of characters; 0 means no limit. */
  maxLength = 0;
  multiline = false;
  password = false;
  editable = true;
  /** Editing begins with the whole text selected, so that typing replaces it. */
  selectsText = false;

  private _text = '';
  private _placeholder = '';
  private _field: Field | null = null;
  private _label: Label | null = null;

  get text(): string {
    return this._text;
  }
  set text(value: string) {
    this._text = this._shorten(value);
    if (this._field) this._field.value = this._text;
    this._show();
  }

  get placeholder(): string {
    return this._placeholder;
  }
  set placeholder(value: string) {
    this._placeholder = value;
    this._show();
  }

  /** Drops what is beyond the limit. Text that was typed ends at `caret`, and what follows it stays. */
  private _shorten(text: string, caret = text.length): string {
    if (!this.maxLength || [...text].length <= this.maxLength) return text;
    const rest = text.slice(caret);
    let short = '';
    // Some Vietnamese keyboards type a letter and its accent apart. Half an emoji would be another one, or none.
    for (const char of charactersOf(text.slice(0, caret).normalize())) {
      if ([...short, ...char, ...rest].length > this.maxLength) break;
      short += char;
    }
    return short + rest;
  }

  override onEnable(): void {
    this.node.on('touch-start', this._hold, this);
    this.node.on('touch-end', this._onTap, this);
    this.node.on('size-changed', this._show, this);
    this._show();
  }

  override onDisable(): void {
    this.node.off('touch-start', this._hold, this);
    this.node.off('touch-end', this._onTap, this);
    this.node.off('size-changed', this._show, this);
    this.blur();
  }

  private _hold(touch: NodeTouch): void {
    touch.stopPropagation();
  }

  private _onTap(touch: NodeTouch): void {
    touch.stopPropagation();
    this.focus();
  }

  private _show(): void {
    if (!this.node?.activeInHierarchy) return;
    const label = (this._label ??= this._makeLabel());
    const { width, height, anchorX, anchorY } = this.node;
    label.node.setSize(width - 2 * this.padding, height - (this.multiline ? 2 * this.padding : 0));
    label.node.setPosition((0.5 - anchorX) * width, (0.5 - anchorY) * height);
    label.node.active = !this._field;
    label.text = this._text ? (this.password ? '•'.repeat(this._text.length) : this._text) : this._placeholder;
    label.color = this._text ? this.color : this.placeholderColor;
  }

  private _makeLabel(): Label {
    // A copied node already has the label.
    const known = this.node.childByName('text')?.getComponent(Label);
    if (known) return known;
    const node = new Node('text');
    this.node.addChild(node);
    const { size, align, multiline } = this;
    return node.addComponent(Label, {
      size,
      align,
      fit: 'clamp',
      wrap: multiline,
      verticalAlign: multiline ? 'top' : 'middle',
    });
  }

  /** Starts editing, as a tap does. Phones show their keyboard only during a touch handler. */
  focus(): void {
    if (this._field || !this.editable || !stage.isOpen) return;
    const field = document.createElement(this.multiline ? 'textarea' : 'input');
    this._field = field;
    EditBox.active = this;
    if (field instanceof HTMLInputElement && this.password) field.type = 'password';
    field.value = this._text;
    field.enterKeyHint = this.multiline ? 'enter' : 'done';
    field.autocomplete = 'off';
    field.spellcheck = false;
    Object.assign(field.style, {
      position: 'fixed',
      boxSizing: 'border-box',
      margin: '0',
      border: 'none',
      outline: 'none',
      background: 'transparent',
      resize: 'none',
      transformOrigin: '0 0',
      // A high-contrast theme doesn't reach the picture behind the text, on which its colours may be invisible.
      forcedColorAdjust: 'none',
      color: this.color,
      caretColor: this.color,
      textAlign: this.align,
    } satisfies Partial<CSSStyleDeclaration>);
    this._placeField();
    document.body.append(field);

    field.addEventListener('input', (event) => this._take(field, (event as InputEvent).isComposing));
    field.addEventListener('compositionend', () => this._take(field));
    field.addEventListener('keydown', (event) => {
      const { key, keyCode } = event as KeyboardEvent;
      // Keys that the input method has used have this code. `isComposing` doesn't tell: phones also compose plain words,
      // up to the Enter that sends them, and Safari ends the composition before it reports the key that confirms it.
      const isInputMethods = keyCode === 229;
      if (isInputMethods || (key !== 'Escape' && (key !== 'Enter' || this.multiline))) return;
      if (key === 'Enter') this.node.emit('editing-return', this);
      field.blur();
    });
    field.addEventListener('blur', () => this._end());
    // Not with `preventScroll`: an iPhone would then leave a field below its keyboard.
    field.focus();
    if (this.selectsText) {
      const select = () => field.select();
      select();
      // On a touch screen, the tap's own click reaches the new field and would place the cursor. Later ones begin with a
      // press, and may place it.
      field.addEventListener('click', select, { once: true });
      field.addEventListener('pointerdown', () => field.removeEventListener('click', select), { once: true });
    }
    this._show();
    this.node.emit('editing-began', this);
  }

  private _take(field: Field, isComposing = false): void {
    const { value } = field;
    const caret = field.selectionStart ?? value.length;
    const text = this._shorten(value, caret);
    // What an input method has not committed yet counts as well, but may be longer than what will become of it.
    const isShorter = text !== value && !isComposing;
    if (isShorter) {
      const end = text.length - (value.length - caret);
      field.value = text;
      field.setSelectionRange(end, end);
    }
    if (text !== this._text) {
      this._text = text;
      this.node.emit('text-changed', this);
    }
    if (isShorter && text.normalize() !== value.normalize()) this.node.emit('text-cut', this);
  }

  blur(): void {
    this._field?.blur();
  }

  private _end(): void {
    const field = this._field;
    if (!field) return;
    this._take(field);
    this._field = null;
    if (EditBox.active === this) EditBox.active = null;
    field.remove();
    this._show();
    this.node.emit('editing-ended', this);
  }

  /** Repositions the element, because a phone's keyboard can shift the page and the node can move. */
  override lateUpdate(): void {
    if (this._field) this._placeField();
  }

  private _placeField(): void {
    const { style } = this._field!;
    const bounds = this.node.worldBounds();
    const { x, y, width } = stage.toWindow(bounds);
    // The element is laid out in units and scaled as a whole, because browsers enlarge small letters on request, and these
    // would no longer fit the box.
    style.transform = `scale(${width / (bounds.width || 1)})`;
    style.left = `${x}px`;
    style.top = `${y}px`;
    style.width = `${bounds.width}px`;
    style.height = `${bounds.height}px`;
    style.padding = `${this.multiline ? this.padding : 0}px ${this.padding}px`;
    style.font = faceOf('text', false).css(this.size);
    style.lineHeight = this.multiline ? '1.3' : `${bounds.height}px`;
  }
}
