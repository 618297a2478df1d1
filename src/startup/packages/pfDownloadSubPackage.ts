import { gutil_char } from '@/game';
import { type Label, UIBase } from '@/ui';
import { packageMgr } from './packageMgr';
import { PackageType, SubPackageEvent, ZipDownloaderState } from './packageTypes';

const { SUB } = PackageType;
const HIDE_DELAY = 3;

/** The text key of each state. A running download shows its percentage. */
export const subPackageWords: Record<ZipDownloaderState, string> = {
  [ZipDownloaderState.NONE]: 'SUBPACKAGE_5',
  [ZipDownloaderState.DOWNLOAD_ZIP]: '',
  [ZipDownloaderState.DOWNLOAD_ZIP_FAILED]: 'SUBPACKAGE_6',
  [ZipDownloaderState.UNZIPING]: 'SUBPACKAGE_7',
  [ZipDownloaderState.UNZIP_ERROR]: 'SUBPACKAGE_8',
  [ZipDownloaderState.SUCCESS]: 'SUBPACKAGE_9',
};

/** A main-screen widget that starts the background download and shows its progress. */
export class PfDownloadSubPackage extends UIBase {
  lbProgress!: Label;

  override onInit(): void {
    if (!packageMgr.isPackageActive(SUB)) {
      this.node.active = false;
      return;
    }
    packageMgr.Start(SUB);
    this.refresh();
    this.on(SubPackageEvent.STATE_REFRESH, this.refresh);
  }

  private refresh(): void {
    const state = packageMgr.GetState(SUB);
    const { cur, total } = packageMgr.GetProgress(SUB);
    const percent = Math.floor((cur / total) * 10_000) / 100;
    this.lbProgress.text =
      state === ZipDownloaderState.DOWNLOAD_ZIP ? `${percent}%` : gutil_char(subPackageWords[state]);
    if (state === ZipDownloaderState.SUCCESS) this.scheduleOnce(() => (this.node.active = false), HIDE_DELAY);
  }
}
