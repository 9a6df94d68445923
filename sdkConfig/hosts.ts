import type { HostName } from '../sdk/core/constants.ts';
import type { Game } from '../shell/look/games.ts';
import { firms } from './firms.ts';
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

/** The records of all games; what a game has for itself stands below. */
const hosts: Partial<Record<HostName, HostAds>> = {
  alipay: { ...noUnits, ...registration, ISBN_COM: publisher!.name, protocoltype: '2', ageAppropriate: 1 },
  huawei: {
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
  kuaishou: { ...kuaishouUnits(), ...registration, ...makersDocuments, appid: `ks${zeros(18)}` },
  oppo: {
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
  qq: {
    awardid: [adUnit],
    bid: [adUnit],
    spoid: [adUnit],
    template: [adUnit, adUnit, adUnit],
    ...registration,
    ...makersDocuments,
    ...share,
    umaMiniAppKey: zeros(24),
  },
  tt: { awardid: [zeros(18)], bid: [zeros(18)], spoid: [zeros(18)], AGE: '8', umaMiniAppKey: '' },
  vivo: {
    awardid: [zeros(32)],
    bid: [zeros(32)],
    boxBanner: [zeros(32)],
    boxPort: [zeros(32)],
    spoid: [zeros(32)],
    // Text above the picture, below, to its right, to its left; and a picture alone.
    template: Array.from({ length: 5 }, () => zeros(32)),
    ...registration,
    protocoltype: 1,
    ageAppropriate: 1,
  },
  wx: {
    awardid: [adUnit],
    bid: [adUnit],
    spoid: [adUnit],
    template: [adUnit, adUnit, adUnit],
    appid: `wx${zeros(16)}`,
  },
};

function kuaishouUnits(): HostAds {
  const unit = (kind: number) => [`${zeros(10)}_0${kind}`];
  return { awardid: unit(1), spoid: unit(2), bid: unit(3) };
}

/** What single games have for themselves on a host. */
const ownRecords: Partial<Record<Game, Partial<Record<HostName, HostAds>>>> = {
  dressup: { tt: { ...noUnits, ...registration, ...makersDocuments, ...share, umaMiniAppKey: zeros(24) } },
  nailsalon: {
    kuaishou: {
      ...kuaishouUnits(),
      ...registration,
      ISBN_COM: publisher!.name,
      protocoltype: '2',
      ageAppropriate: 1,
    },
  },
  rope: { tt: { awardid: [zeros(18)], bid: [zeros(18)], spoid: [zeros(18)], umaMiniAppKey: '' } },
};

export function hostRecords(game: Game): Partial<Record<HostName, HostAds>> {
  return { ...hosts, ...ownRecords[game] };
}

/** A game's id on the SDK's server, which is another one for each host. */
const id = `qgame_${zeros(24)}`;
const kuaishouVersions: Partial<Record<Game, number>> = { runner: 3, rope: 2 };

/** Page globals with a game's ids and versions on the hosts, and the keys of partners' kits. */
export function hostGlobals(game: Game): Record<string, unknown> {
  return {
    wxqGameId: id,
    oppoqGameId: id,
    vivoqGameId: id,
    qqqGameId: '',
    ttqGameId: game === 'runner' || game === 'rope' ? id : '',
    huaweiqGameId: '',
    kuaishouqGameId: id,
    wxGameVersion: 1,
    oppoGameVersion: 1,
    vivoGameVersion: 1,
    qqGameVersion: 1,
    ttGameVersion: 1,
    huaweiGameVersion: 1,
    kuaishouGameVersion: kuaishouVersions[game] ?? 1,
    ...(game === 'runner' && { xiaomiqGameId: id, alipayGameVersion: '' }),
    geAccessToken: zeros(32),
    PLK_APP_KEY: '',
    PLK_DEBUG: false,
  };
}
