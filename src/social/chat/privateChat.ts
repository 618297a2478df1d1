import { gui, gxls } from '@/game';
import type { Profile } from '@/net/proto/messages';
import { levelNameOf } from '@/player/levelName';
import { userMgr } from '@/player/userMgr';
import { chatMgr } from './chatMgr';
import { EChatType } from './chatTypes';

const privateLv = () => gxls.getter.getChatLimitLv(EChatType.USER);

export const isPrivateChatLocked = (): boolean => privateLv() > userMgr.lv;

export const mostPartners = (): number => gxls.getter.getGlobalParamById('friendChatMax') || 5;

/** Opens the conversation with a player, or says why it can't. Returns whether it opens. */
export function openPrivateChat(user: Profile): boolean {
  const { uid = '' } = user;
  const isFull = !chatMgr.isHasUser(uid) && chatMgr.getPrivateUsers().length >= mostPartners();
  if (isPrivateChatLocked()) gui.tidTip('LYCHATMAIN_17', levelNameOf(privateLv()));
  else if (isFull) gui.tidTip('LYFRIENDSMAIN_27', mostPartners());
  else {
    chatMgr.addLocalUser(user);
    gui.openLayer('lyChatMain', { type: EChatType.USER, uid });
    return true;
  }
  return false;
}
