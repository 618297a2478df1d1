import { gui } from '@/ui/frame/gui';

/** Copies text to the clipboard through a hidden field, which also works on pages without HTTPS. */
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
