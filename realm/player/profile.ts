import { HOUR_MS } from '@/core/time/days';
import type { Profile } from '@/player/profile';
import type { Player } from '../server/player';

declare module '../server/system' {
  interface Lists {
    /** Profile fields that other systems own, such as `jmName` and `title`. Readers use `player.view`. */
    profileReaders: { [Field in keyof Profile]?: (player: Player) => Profile[Field] };
  }
}

/** How others see a character: in rank rows, chat, friend and member lists, and as an opponent. */
export function profileOf(player: Player): Profile {
  const { uid, name, gender, lv, ce, icon, headIconFrame, bubbleFrame, clothes, plat, declaration } =
    player.view.userInfo;
  const profile = { uid, name, gender, lv, ce, icon, headIconFrame, bubbleFrame, clothes, plat, declaration };
  const further = Object.entries(player.realm.lists.profileReaders).map(([field, read]) => [field, read(player)]);
  return { ...profile, sid: player.sid, ...presenceOf(player), ...Object.fromEntries(further) };
}

/** Every third stand-in is online; the others left some hours ago. */
export function presenceOf(player: Player): Pick<Profile, 'isOnline' | 'logoutTs'> {
  const { uid, realm, standIn } = player;
  if (standIn)
    return { isOnline: standIn.index % 3 === 2, logoutTs: realm.now() - (1 + (standIn.seed % 60)) * HOUR_MS };
  return { isOnline: realm.isOnline(uid), logoutTs: player.view.visits.lastTs };
}
