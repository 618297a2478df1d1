import type { ActivityData } from '@/activities/activityTypes';
import { mixins } from '@/core/data/objects';

type Named = { activityId: number };

/** Adds a later change of the activities to an earlier one, so that a request with many counts sends one push. */
export function joinActivityChanges(later: ActivityData, into: ActivityData): void {
  const { list, infos, rotateInfo, normalActivity, guildBattle, template } = later;
  if (list) {
    const isNew = ({ id }: { id: number }) => !list.some((each) => each.id === id);
    into.list = [...(into.list?.filter(isNew) ?? []), ...list];
  }
  for (const [type, info] of Object.entries(infos ?? {})) {
    const earlier = ((into.infos ??= {})[type] ??= {});
    if (info?.list) earlier.list = joined(earlier.list, info.list);
    if (info?.data) earlier.data = info.data;
  }
  if (template?.infos) into.template = { infos: joined(into.template?.infos, template.infos) };

  // These are whole records by key, so the later one holds.
  if (rotateInfo) into.rotateInfo = { ...into.rotateInfo, ...rotateInfo };
  if (guildBattle) into.guildBattle = guildBattle;
  if (normalActivity) {
    const offers = [normalActivity, into.normalActivity].flatMap(
      (each) => each?.conditionGift?.conditionGiftInfos ?? [],
    );
    into.normalActivity = { ...into.normalActivity, ...normalActivity };
    // Except for limited offers, of which a change names only the new ones.
    if (offers.length) into.normalActivity.conditionGift = { conditionGiftInfos: offers };
  }
}

/** Entries of one activity are merged, since each may carry only a part. */
function joined<Entry extends Named>(earlier: readonly Entry[] = [], later: readonly Entry[]): Entry[] {
  const entries = new Map(earlier.map((entry) => [entry.activityId, entry]));
  for (const entry of later) {
    const known = entries.get(entry.activityId);
    if (known) mixins(entry, known);
    else entries.set(entry.activityId, entry);
  }
  return [...entries.values()];
}
