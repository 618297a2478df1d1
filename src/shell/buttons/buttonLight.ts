import { BUILDER } from '@/core/constants/assetNames';
import { fill, type Node } from '@/ui';
import { ink } from '@/ui/kit';
import { leadingButtons, mainButtonOf } from './mainButtons';

/** How much a button asks for attention: not at all, because it has something new, or because it is the next thing to do. */
const looks = {
  quiet: { ring: 'ui:round-quiet', icon: '#d2e0d8', text: ink.text, note: ink.faint },
  news: { ring: 'ui:round', icon: '#ffffff', text: ink.text, note: ink.gold },
  next: { ring: 'ui:round-next', icon: '#ffffff', text: ink.gold, note: ink.gold },
} as const;

const hasNews = (button: Node) => button.active && !!button.childByName(BUILDER.PFREDPOINT)?.active;

/** Dims the buttons without news and gilds the one that leads on, so that it stands out among many. */
export function lightButtons(buttons: readonly Node[]): void {
  const next = leadingButtons
    .map((name) => buttons.find((button) => button.name === name && hasNews(button)))
    .find(Boolean);
  for (const button of buttons) paint(button, button === next ? 'next' : hasNews(button) ? 'news' : 'quiet');
}

function paint(button: Node, name: keyof typeof looks): void {
  const { ring, icon, text, note } = looks[name];
  // The entries of limited-time activities have a ring of their own beside their pictures.
  if (button.childByName('ring')) fill(button, { ring: { frame: ring }, caption: { color: text } });
  else fill(button, { icon: { frame: ring }, 'icon/picture': { color: icon }, txt: { color: text } });
  if (button.childByName('shine')) fill(button, { shine: name === 'next' });
  const timed = mainButtonOf(button.name)?.timed;
  for (const footnote of ['lb_time', 'num'])
    if (button.childByName(footnote)) fill(button, { [footnote]: { color: typeof timed === 'string' ? timed : note } });
}
