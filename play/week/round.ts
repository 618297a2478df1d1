import type { Habit } from './habit';
import { abyss } from './habits/abyss';
import { allianceHelp, meritStore } from './habits/allianceHelp';
import { alliances } from './habits/alliances';
import { driftingMarket, festival, prayers, robes, summonsGifts } from './habits/activities';
import { bag } from './habits/bag';
import { banners, limitedDraw } from './habits/banners';
import { evilGod, invasion, nineSeals } from './habits/bosses';
import { buildings, caves, spiritAltars } from './habits/buildings';
import { bounties, cityRun } from './habits/cities';
import { claims, discoveries, moneyTree, signIn, wardrobe } from './habits/claims';
import { chat, dispatch, friends } from './habits/company';
import { alchemy, forge, jadeFusion } from './habits/crafting';
import { cultivation } from './habits/cultivation';
import { baskets, furnace } from './habits/forge';
import { dailyGames, roaming } from './habits/games';
import { godCard } from './habits/godCard';
import { guests } from './habits/guests';
import { diceBoard } from './habits/dice';
import { boxHunt } from './habits/hunt';
import { innerPills, magatama, potentials, soils, tools } from './habits/gear';
import { everTree, firecrackers, slips } from './habits/lanterns';
import { nineHeavens, seats, threeTeams, tournament } from './habits/ladders';
import { mines } from './habits/mines';
import { pastimes, pedlar } from './habits/pedlars';
import { powers, smelting } from './habits/powers';
import { altars, recruiting, soilWishes, wishing } from './habits/recruiting';
import { rebirth } from './habits/rebirth';
import { resonance } from './habits/resonance';
import { sectWar } from './habits/sectWar';
import { seekers } from './habits/seekers';
import { shadow } from './habits/shadow';
import { altar, joining, magic, muster, sectDuels } from './habits/sect';
import { bargaining, helping, redPackets, sectTasks } from './habits/sectHelp';
import { incense, market, plainJades, rarities, spoils, stores, treasury, weapons } from './habits/shopping';
import { sideTasks, story } from './habits/story';
import {
  collection,
  equipment,
  formation,
  fragments,
  levels,
  materials,
  refining,
  resets,
  stars,
  strengthening,
} from './habits/team';
import { compass, godTravel } from './habits/travel';
import { artifacts, spells, treasures } from './habits/treasures';
import { veins } from './habits/veins';
import {
  dungeons,
  flood,
  heartDemons,
  heartDemonsAgain,
  lastTries,
  mountBuzhou,
  mountBuzhouAgain,
  spiritTowers,
  tower,
} from './habits/trials';
import { duels } from './habits/duels';
import { events, harvest, thanks } from './habits/world';

/** The habits in the order of a round: the player collects, grows stronger, and then fights. Gear is bought before looks. */
export const round: Record<string, Habit> = {
  signIn,
  claims,
  discoveries,
  moneyTree,
  godTravel,
  harvest,
  friends,
  chat,
  dispatch,
  market,
  spoils,
  bargaining,
  stores,
  rarities,
  weapons,
  treasury,
  plainJades,
  bag,
  alchemy,
  cultivation,
  smelting,
  soilWishes,
  recruiting,
  altars,
  wishing,
  fragments,
  collection,
  resets,
  materials,
  stars,
  rebirth,
  levels,
  formation,
  resonance,
  forge,
  equipment,
  jadeFusion,
  strengthening,
  refining,
  tools,
  soils,
  magatama,
  innerPills,
  potentials,
  joining,
  altar,
  helping,
  sectTasks,
  redPackets,
  artifacts,
  treasures,
  spells,
  powers,
  magic,
  wardrobe,
  veins,
  story,
  sideTasks,
  compass,
  pastimes,
  events,
  thanks,
  pedlar,
  buildings,
  spiritAltars,
  caves,
  bounties,
  cityRun,
  dungeons,
  tower,
  spiritTowers,
  heartDemons,
  heartDemonsAgain,
  mountBuzhou,
  mountBuzhouAgain,
  lastTries,
  flood,
  seekers,
  roaming,
  dailyGames,
  evilGod,
  invasion,
  nineSeals,
  muster,
  sectDuels,
  sectWar,
  duels,
  threeTeams,
  seats,
  tournament,
  nineHeavens,
  abyss,
  alliances,
  allianceHelp,
  meritStore,
  mines,
  driftingMarket,
  festival,
  slips,
  firecrackers,
  everTree,
  robes,
  godCard,
  guests,
  furnace,
  baskets,
  boxHunt,
  diceBoard,
  shadow,
  incense,
  prayers,
  summonsGifts,
  limitedDraw,
  banners,
};
