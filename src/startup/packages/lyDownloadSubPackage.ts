import { convertSecondToTime, gd, gutil_char, sprintf_g } from '@/game';
import { createDialog, fill, Label, type Node, type ProgressBar, UIBase } from '@/ui';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';
import { packageMgr } from './packageMgr';
import { PackageType, SubPackageEvent, ZipDownloaderState } from './packageTypes';
import { subPackageWords } from './pfDownloadSubPackage';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyDownloadSubPackage: void;
  }
}

const { SUB } = PackageType;

/** Shows the details of the background download. */
export class LyDownloadSubPackage extends UIBase {
  content!: Node;
  lbNet!: Label;
  progress!: ProgressBar;
  lbSpeed!: Label;
  lbTime!: Label;
  lbTips!: Label;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'SUBPACKAGE_1' });
    const isOnWifi = sdk.onMsg(SdkMsg.WIFI_STATE) === true;
    this.lbNet.text = sprintf_g('SUBPACKAGE_11', isOnWifi ? 'WIFI' : gutil_char('SUBPACKAGE_12'));
    this.draw();
    this.on(SubPackageEvent.STATE_REFRESH, this.draw);
  }

  private draw(): void {
    const state = packageMgr.GetState(SUB);
    this.lbSpeed.text = this.lbTime.text = '';
    this.lbTips.text = state === ZipDownloaderState.NONE ? '' : gutil_char(subPackageWords[state]);
    if (state === ZipDownloaderState.NONE) this.showBar(0, '');
    else if (state === ZipDownloaderState.DOWNLOAD_ZIP) this.drawDownload();
    else if (state === ZipDownloaderState.UNZIPING || state === ZipDownloaderState.SUCCESS) this.showBar(1, '100%');
  }

  private showBar(ratio: number, text: string): void {
    this.progress.progress = ratio;
    fill(this.progress, { label: text });
  }

  private drawDownload(): void {
    const { cur, total, start, startTs } = packageMgr.GetProgress(SUB);
    const ratio = cur / total;
    this.showBar(ratio, `${cur.toFixed(2)}mb/${total.toFixed(2)}mb(${Math.floor(ratio * 100)}%)`);
    const elapsed = startTs ? Math.max(1, gd.sysTs - startTs) : 1;
    const speed = Math.max(0, ((cur - start) / elapsed) * 1000);
    this.lbSpeed.text = sprintf_g('SUBPACKAGE_13', `${speed.toFixed(2)}mb/s`);
    if (speed) this.lbTime.text = sprintf_g('SUBPACKAGE_14', convertSecondToTime(Math.ceil((total - cur) / speed)));
  }
}
