import { gutil_char } from '@/game';
import { createDialog, type EditBox, fill, type Node, part, UIBase, UIType } from '@/ui';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import type { RedPointName } from '@/shell/redPoints/redPointTreePlan';
import type { Layers } from '@/ui/frame/base/layers';
import { ETeamSettingType } from '../shenYuanTypes';

interface Choice {
  text?: string;
  /** Gets the typed name while a team is founded. It closes the dialog itself. */
  cb?(name?: string): void;
}

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyShenYuanTeamSetting: {
      type: ETeamSettingType;
      title?: string;
      ok?: Choice;
      cancel?: Choice;
      /** What founding a team costs, as rich text. */
      content?: string;
      /** The team, and the red dot of the OK button. */
      ext?: { name?: string; server?: string; teamId?: number; redPoint?: RedPointName };
    };
  }
}

/** How far two buttons stand from the middle. */
const ASIDE = 140;

/** The frame around a new team's name, and around the settings of the own team. */
export class LyShenYuanTeamSetting extends UIBase {
  protected override _uiType = UIType.NORMAL;
  content!: Node;
  editName!: EditBox;

  override init(options: Layers['lyShenYuanTeamSetting']): void {
    const { type, title = gutil_char('TIP'), ok, cancel, content = '', ext = {} } = options;
    const { name = '', server = '', teamId = '', redPoint } = ext;
    createDialog({ host: this, content: this.content }).layerInfo.refreshLinkTableInfo(title);
    const isFounding = type === ETeamSettingType.CREATETEAM;
    this.editName.placeholder = gutil_char('ABYSS_TYPE_NAME');
    const call = (choice: Choice) => choice.cb?.(isFounding ? this.editName.text : undefined);
    fill(this, {
      create: isFounding,
      settings: !isFounding,
      cost: content,
      teamName: name,
      server,
      teamId,
      btnCopy: () => sdk.onMsg(SdkMsg.CLIP_BOARD, String(teamId)),
      btnOk: { show: !!ok, text: ok?.text ?? gutil_char('OK'), click: () => ok && call(ok) },
      btnCancel: { show: !!cancel, text: cancel?.text ?? gutil_char('CANCLE'), click: () => cancel && call(cancel) },
    });
    part(this, 'btnOk').x = cancel ? ASIDE : 0;
    part(this, 'btnCancel').x = ok ? -ASIDE : 0;
    if (redPoint) redPointMgr.setRedPointNode(redPoint, part(this, 'btnOk'));
  }
}
