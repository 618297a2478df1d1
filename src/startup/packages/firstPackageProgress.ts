import { gutil_char } from '@/core/text/gutil';
import { sprintf_g } from '@/core/text/sprintf';
import type { PfLoadingBar } from '../bars/pfLoadingBar';
import { packageMgr } from './packageMgr';
import { PackageType, ZipDownloaderState } from './packageTypes';

/** The bar's text key and new cap for each state. */
const looks: Record<ZipDownloaderState, { tid?: string; cap?: number }> = {
  [ZipDownloaderState.NONE]: { cap: 0.95 },
  [ZipDownloaderState.DOWNLOAD_ZIP]: { tid: 'SCUPDATE_14', cap: 0.1 },
  [ZipDownloaderState.DOWNLOAD_ZIP_FAILED]: { tid: 'SCUPDATE_15' },
  [ZipDownloaderState.UNZIPING]: { tid: 'SCUPDATE_18', cap: 0.95 },
  [ZipDownloaderState.UNZIP_ERROR]: { tid: 'SCUPDATE_19' },
  [ZipDownloaderState.SUCCESS]: {},
};

/** Shows the progress of the package that the game needs before it can start. */
export function showFirstPackage(bar: PfLoadingBar, isChange: boolean): void {
  const state = packageMgr.GetState(PackageType.FIRST);
  const { tid, cap } = looks[state];
  if (isChange && cap) bar.awake(cap);
  if (state !== ZipDownloaderState.DOWNLOAD_ZIP) {
    bar.string = tid ? gutil_char(tid) : '';
    return;
  }
  const { cur, total } = packageMgr.GetProgress(PackageType.FIRST);
  bar.extra(cur / total, 0.85);
  bar.string = sprintf_g('SCUPDATE_14', cur, total);
}
