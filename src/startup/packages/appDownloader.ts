import { appShell } from '@/sdk/native/appShell';

/** What an app can do that a page can't: fetch large files to the device, and start anew with other files. */
export interface AppDownloader {
  /** Fetches a file to a path of the device, and goes on where an earlier attempt broke off. */
  download(task: DownloadTask): void;
  /** Starts the game anew; files of the update folder then come before those of the app. */
  restart(): void;
}

export interface DownloadTask {
  url: string;
  target: string;
  /** Bytes a second, if there is a limit. */
  speed?: string;
  onProgress(received: number, downloaded: number, total: number): void;
  onSuccess(): void;
  onError(code: number, message: string): void;
}

declare module '@/sdk/native/appShell' {
  interface AppShell {
    /** Apps that are complete when they are installed have none. */
    readonly downloader?: AppDownloader;
  }
}

export const appDownloader = (): AppDownloader | undefined => appShell()?.downloader;
