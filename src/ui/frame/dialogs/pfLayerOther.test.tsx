/*
 * Checks that a choice made on `PfLayerOther` while its layer opens isn't overwritten by `start`,
 * which shows the first page. Each case mounts a small layer, makes its choice, steps the game and
 * compares the title and the help button with the table rows set up beforehand.
 */
import { beforeAll, expect, it } from 'vitest';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { game } from '@/engine/game';
import { instantiate } from '@/engine/prefab/instantiate';
import { ref } from '@/engine/prefab/element';
import { TidLabel } from '@/ui/kit/text/tidLabel';
import { PfLayerOther } from './pfLayerOther';

beforeAll(() => {
  // Page 0 leads through link 1 to text 11, and page 1 through link 2 to text 12.
  gxls.set(EXlsName.GLOBAL_LAYER, { lyTest: { id: 'lyTest', linkIds: [1, 2] } });
  gxls.set(EXlsName.LINK_TABLE, { 1: { id: 1, txtDesc: 11 }, 2: { id: 2, txtDesc: 12 } });
  // Text 12 has no rule, so its help button must hide. No link leads to text 13, so only a direct
  // choice reaches it.
  gxls.set(EXlsName.TXT_DESC, {
    11: { id: 11, name: 'First', rule: 'rules' },
    12: { id: 12, name: 'Second' },
    13: { id: 13, name: 'Third', rule: 'rules' },
  });
  gxls.init();
});

// "Own" replaces only the title, so the help of page 0 stays. Silence comes before any page is
// applied, so the title stays empty.
it.each([
  ['nothing', () => {}, 'First', true],
  ['another page', (chrome) => chrome.refresh(1), 'Second', false],
  ['a link', (chrome) => chrome.refreshByLinkID(2), 'Second', false],
  ['a description', (chrome) => chrome.refreshByTxtDesc(13), 'Third', true],
  ['a title', (chrome) => chrome.refreshLinkTableInfo('Own'), 'Own', true],
  ['silence', (chrome) => chrome.silence(), '', false],
] as [string, (chrome: PfLayerOther) => void, string, boolean][])(
  'a layer that chooses %s as it opens keeps it',
  (_, choose, title, hasHelp) => {
    const layer = instantiate(
      <node name="lyTest">
        <PfLayerOther titleL={ref('title', TidLabel)} btnHelp={ref('help')} />
        <node name="title">
          <TidLabel />
        </node>
        <node name="help" />
      </node>,
    );
    game.root.addChild(layer);
    choose(layer.getComponent(PfLayerOther)!);
    game.step();
    game.step();
    expect([layer.childByName('title')!.getComponent(TidLabel)!.text, layer.childByName('help')!.active]).toEqual([
      title,
      hasHelp,
    ]);
  },
);
