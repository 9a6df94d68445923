import type { HostName } from '../sdk/core/constants.ts';
import { firms } from './firms.ts';
import type { Game } from './games.ts';
import type { HostAds } from './HostAds.ts';

// What each mini-game host has given the games: ad units, ids, registrations. All of them are
// placeholders of the right form; fill them in before a game goes to a host. Inside the app's hall
// nothing of this is used.

const zeros = (length: number) => '0'.repeat(length);
const [maker, publisher] = firms;

const registration = { ISBN: '2022SR0000000', ISBN_COM: maker.name, AGE: '8' };
const makersDocuments = { protocoltype: '1', ageAppropriate: 1 };
const share = {
  qqShareTitle: '一起来玩吧！\n看看谁更厉害\n就差你了',
  qqShareImageUrl: 'https://images.example.com/share.png',
};
const adUnit = `adunit-${zeros(16)}`;
const noUnits = { awardid: [], spoid: [], bid: [] };
/** A game's id on the SDK's server, which is another one for each host. Some have none. */
const id = `qgame_${zeros(24)}`;

/** What a host and the house have agreed for a game. */
interface Agreed {
  id?: string;
  /** The game's version there. */
  version?: number | string;
  ads?: HostAds;
}
type Hosts = Partial<Record<HostName, Agreed>>;

/** What all games have on a host; what a game has for itself stands below. */
const hosts: Hosts = {
  wx: {
    id,
    version: 1,
    ads: {
      awardid: [adUnit],
      bid: [adUnit],
      spoid: [adUnit],
      template: [adUnit, adUnit, adUnit],
      appid: `wx${zeros(16)}`,
    },
  },
  oppo: {
    id,
    version: 1,
    ads: {
      awardid: [zeros(7)],
      bid: [zeros(7)],
      boxBanner: [zeros(7), zeros(7)],
      boxDrawer: [zeros(7)],
      boxPort: [zeros(7)],
      template: [zeros(7), zeros(7)],
      spoid: [''],
      nativeBannerid: [''],
      ...registration,
      ...share,
      protocoltype: '3',
      ageAppropriate: 1,
    },
  },
  vivo: {
    id,
    version: 1,
    ads: {
      awardid: [zeros(32)],
      bid: [zeros(32)],
      boxBanner: [zeros(32)],
      boxPort: [zeros(32)],
      spoid: [zeros(32)],
      // Text above the picture, below, to its left, to its right; and a picture alone.
      template: Array.from({ length: 5 }, () => zeros(32)),
      ...registration,
      protocoltype: 1,
      ageAppropriate: 1,
    },
  },
  qq: {
    id: '',
    version: 1,
    ads: {
      awardid: [adUnit],
      bid: [adUnit],
      spoid: [adUnit],
      template: [adUnit, adUnit, adUnit],
      ...registration,
      ...makersDocuments,
      ...share,
      umaMiniAppKey: zeros(24),
    },
  },
  tt: {
    id: '',
    version: 1,
    ads: { awardid: [zeros(18)], bid: [zeros(18)], spoid: [zeros(18)], AGE: '8', umaMiniAppKey: '' },
  },
  huawei: {
    id: '',
    version: 1,
    ads: {
      awardid: [zeros(10)],
      bid: [`test${zeros(10)}`],
      nativeid: [`test${zeros(10)}`],
      spoid: [`test${zeros(10)}`],
      ...registration,
      ...share,
      AGE: '7+',
      protocoltype: '1',
      ageAppropriate: 5,
      appId: zeros(9),
    },
  },
  kuaishou: {
    id,
    version: 1,
    ads: { ...kuaishouUnits(), ...registration, ...makersDocuments, appid: `ks${zeros(18)}` },
  },
  alipay: {
    ads: { ...noUnits, ...registration, ISBN_COM: publisher!.name, protocoltype: '2', ageAppropriate: 1 },
  },
};

function kuaishouUnits(): HostAds {
  const unit = (kind: number) => [`${zeros(10)}_0${kind}`];
  return { awardid: unit(1), spoid: unit(2), bid: unit(3) };
}

/** What single games have for themselves, in place of the above. */
const own: Partial<Record<Game, Hosts>> = {
  runner: { tt: { id }, kuaishou: { version: 3 }, xiaomi: { id }, alipay: { version: '' } },
  rope: {
    tt: { id, ads: { awardid: [zeros(18)], bid: [zeros(18)], spoid: [zeros(18)], umaMiniAppKey: '' } },
    kuaishou: { version: 2 },
  },
  dressup: {
    tt: { ads: { ...noUnits, ...registration, ...makersDocuments, ...share, umaMiniAppKey: zeros(24) } },
  },
  nailsalon: {
    kuaishou: {
      ads: {
        ...kuaishouUnits(),
        ...registration,
        ISBN_COM: publisher!.name,
        protocoltype: '2',
        ageAppropriate: 1,
      },
    },
  },
};

function agreed(game: Game): [HostName, Agreed][] {
  const names = Object.keys({ ...hosts, ...own[game] }) as HostName[];
  return names.map((host) => [host, { ...hosts[host], ...own[game]?.[host] }]);
}

/** The records with a game's ad units, by their hosts. */
export function hostRecords(game: Game): Partial<Record<HostName, HostAds>> {
  return Object.fromEntries(agreed(game).flatMap(([host, { ads }]) => (ads ? [[host, ads]] : [])));
}

/** Page globals with a game's ids and versions on the hosts, and the keys of partners' kits. */
export function hostGlobals(game: Game): Record<string, unknown> {
  const globals: Record<string, unknown> = {};
  for (const [host, { id, version }] of agreed(game)) {
    if (id !== undefined) globals[`${host}qGameId`] = id;
    if (version !== undefined) globals[`${host}GameVersion`] = version;
  }
  return { ...globals, geAccessToken: zeros(32), PLK_APP_KEY: '', PLK_DEBUG: false };
}
