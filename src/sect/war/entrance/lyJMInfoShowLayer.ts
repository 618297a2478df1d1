import { EXlsName, getTxt, gui, gxls } from '@/game';
import { fill, type Node, UIBase, UIType } from '@/ui';
import { warGuide } from './warGuide';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyJMInfoShowLayer: void;
  }
}

/** Explains the sect war in four paragraphs. */
export class LyJMInfoShowLayer extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  content!: Node;

  override init(): void {
    warGuide().overview.forEach((text, index) => fill(this.content, { [`item${index + 1}/label_des`]: text }));
    const { linkId } = gxls.getter.getByIdAndName(EXlsName.GLOBAL_LAYER, 'lyZMWarMain') ?? {};
    const { txtDesc } = gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, linkId) ?? {};
    const des = getTxt(EXlsName.TXT_DESC, txtDesc, 'rule');
    fill(this, {
      btnBack: () => gui.closeLayer(this),
      btnPicture: () => gui.openLayer('lyJMInfoPictureLayer'),
      btnInfo: { show: !!des, click: () => gui.openLayer('lyHelp', { des }) },
    });
  }
}
