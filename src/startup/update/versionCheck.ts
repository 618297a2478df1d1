import { EStatusCode } from '@/core/constants/statusCode';
import { GDKeys } from '@/core/constants/storageKeys';
import { gd } from '@/core/data/gd';
import { config } from '@/core/start/config';
import { http } from '@/net/http';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';
import { LoadState } from '@/sdk/tracking/loadState';
import { OstrelLoadStep } from '@/sdk/tracking/loadStep';
import { trackLoadStep } from '@/sdk/tracking/trackLoadStep';
import type { Announcement } from '../notices/lyAnnouncement';
import { packageMgr } from '../packages/packageMgr';

const TIME_OUT = 3000;

/** The reply of the version check. */
interface VersionReply {
  /** A non-zero code is a refusal. */
  code?: number;
  loginUrl?: string;
  announcements?: Announcement[];
  /** The configuration archive's URL, whose last segment is its digest. */
  versionUrl?: string;
  versionConfig?: { btn?: string[]; isWhite?: boolean };
  versionUpdateVersion?: HotUpdate;
  packageUrl?: string;
}

/** New code and assets for an installed app. */
export interface HotUpdate {
  /** The URL of the folder with the update's files. */
  url: string;
  /** The update's version, after which both files are named. */
  version?: string;
}

export interface Version {
  announcements: Announcement[];
  archiveUrl: string;
  hotUpdate?: HotUpdate;
  packageUrl: string;
}

/** The text for a refusal. */
const reasons: Record<number, string> = {
  [EStatusCode.NONE_SERVER]: 'NET_NONE_SERVER',
  [EStatusCode.INVALID_PARAM]: 'LOGIN_INVALID_PARAM',
};

/** The version service's answer. `error` is empty if there is a reply. */
export interface VersionAnswer {
  error: string;
  reply: VersionReply | null;
}

/** Requests the current data version, service URLs and feature switches. */
export function requestVersion(): Promise<VersionAnswer> {
  const installed = packageMgr.GetVersion();
  const request = {
    channelId: sdk.sdkType,
    version: config.VERSION,
    deviceId: sdk.device,
    versionCode: sdk.versionCode,
    ...(installed !== undefined && { package: installed }),
  };
  return new Promise((resolve) =>
    http.lzsend<VersionReply | null>(
      `${config.HOST}/api/user/update`,
      request,
      { method: 'GET', timeOutTs: TIME_OUT },
      (error: string, reply: VersionReply | null) => resolve({ error, reply }),
    ),
  );
}

/** Applies the answer of the version check. `failed` receives a text key if the reason is known. */
export async function _httpUpdate(
  answer: Promise<VersionAnswer>,
  done: (version: Version) => void,
  failed: (tid?: string, code?: number) => void,
): Promise<void> {
  sdk.onMsg(SdkMsg.LOAD_STATE, LoadState.BEFOR_UPDATE);
  trackLoadStep(OstrelLoadStep.GET_UPDATE);
  const { error, reply } = await answer;
  // Start-up can't continue without the URL of the tables.
  const isUsable = !error && reply && !reply.code && reply.versionUrl;
  trackLoadStep(isUsable ? OstrelLoadStep.GET_UPDATE_SUCCESS : OstrelLoadStep.GET_UPDATE_FAIL);
  if (isUsable) done(accept(reply));
  else if (!error && reply?.code) failed(reasons[reply.code] ?? 'NET_UNSTABLE', reply.code);
  else failed();
}

function accept({
  loginUrl = '',
  announcements = [],
  versionUrl = '',
  versionConfig,
  versionUpdateVersion,
  packageUrl = '',
}: VersionReply): Version {
  config.loginUrl = loginUrl;
  // Stored so that the settings screen can show them again.
  if (announcements.length) gd.local.set('announce', announcements);
  gd.statics(GDKeys.BTN_SHOW, versionConfig?.btn ?? []);
  gd.statics(GDKeys.ISWHITE, versionConfig?.isWhite ?? false);
  sdk.onMsg(SdkMsg.LOAD_STATE, LoadState.AFTER_UPDATE);
  return {
    announcements,
    archiveUrl: versionUrl,
    packageUrl,
    hotUpdate: versionUpdateVersion?.url ? versionUpdateVersion : undefined,
  };
}
