import { gui } from '@/ui/frame/gui';

/** Puts a text on the clipboard by way of a hidden field, which works on pages without a certificate as well. */
export function copyText(text: string): void {
  const field = document.createElement('textarea');
  field.value = text;
  field.readOnly = true;
  field.style.cssText = 'position:fixed;opacity:0';
  document.body.append(field);
  field.select();
  const isCopied = document.execCommand('copy');
  field.remove();
  if (isCopied) gui.tidTip('SDK_COPIED');
}
