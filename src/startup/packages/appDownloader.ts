import { appShell } from '@/sdk/native/appShell';

/** The native app's API for downloading large files and restarting with them. */
export interface AppDownloader {
  /** Downloads a file to a path on the device, resuming an interrupted attempt. */
  download(task: DownloadTask): void;
  /** Restarts the game. Files in the update folder then take precedence over the bundled ones. */
  restart(): void;
}

export interface DownloadTask {
  url: string;
  target: string;
  /** An optional speed limit in bytes per second. */
  speed?: string;
  onProgress(received: number, downloaded: number, total: number): void;
  onSuccess(): void;
  onError(code: number, message: string): void;
}

declare module '@/sdk/native/appShell' {
  interface AppShell {
    /** Absent in apps that are installed complete. */
    readonly downloader?: AppDownloader;
  }
}

export const appDownloader = (): AppDownloader | undefined => appShell()?.downloader;
