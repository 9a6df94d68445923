import { VideoAdState } from '../../core/constants.ts';
import { logInfo } from '../../core/log.ts';
import { adTrackPust } from '../../core/report/facade.ts';
import type { MiniGameHost } from '../MiniGameHost.ts';
import { type AdEvents, type AdUnit, type Ready, shows, succeeds } from './AdUnit.ts';
import { tellKitOfAd, tellKitOfVideo } from './analytics.ts';
import { idsOf, makeUnits, type Units } from './units.ts';

/** A host that has had no video to load ahead is asked again after this time. */
const LOADS_AGAIN_MS = 10_000;

type Closing = NonNullable<Parameters<NonNullable<AdEvents['close']>>[0]>;

/** In what the hosts' reward videos differ. */
interface VideoWays {
  ready?: Ready;
  /** Hosts that don't load by themselves are asked for the next video right away, or when one has ended. */
  loadsNext?: 'after its show' | 'after its end';
  /** How we learn that a video is seen. */
  seenBy: 'load' | 'show';
  /** What it means when a host closes a video without saying whether it was watched. */
  closedWithoutWord: VideoAdState.complete | VideoAdState.uncomplete;
  /** The host brings an analytics kit that wants to hear of videos. */
  kit?: 'of the end' | 'of show and end';
  /** Hears of each end that answers a request. */
  ended?: (id: string, watched: boolean, closing: Closing | undefined) => void;
}

/** The reward videos of a host. One request waits at a time, and is answered once. */
export class RewardVideos {
  private videoADs: Units | undefined;
  /** The unit of the request that waits, and since when. */
  private asked: AdUnit | undefined;
  private startVideoTime = 0;
  /** Videos that the host was asked to show, and has not yet shown or refused. */
  private coming = 0;
  private playing = false;

  constructor(
    private readonly platform: MiniGameHost,
    private readonly ways: VideoWays,
  ) {}

  /** Makes the units; they stay for as long as the page lives. */
  load(): void {
    if (this.videoADs) return;
    this.videoADs = makeUnits(
      '激励视频组件',
      idsOf(this.platform.ptAdConfig, 'awardid'),
      (adUnitId) => this.platform.host.createRewardedVideoAd?.({ adUnitId }),
      (video, id) => this.eventsOf(video, id),
    );
    if (this.ways.loadsNext === 'after its show')
      for (const video of this.videoADs.values()) void succeeds(() => video.load());
  }

  /** Plays a video. The platform's `videoResolver` gets the answer. */
  show(): void {
    const id = this.platform.getVideoSysID();
    const video = this.videoADs?.get(id);
    if (!video) {
      logInfo(`${this.platform.ptName}------videoId is null-----  `);
      this.platform.videoResolver(VideoAdState.noParameters);
      return;
    }
    this.startVideoTime = Date.now();
    this.asked = video;
    // Whoever asks sees no video: a host may have forgotten to tell the end of the last one.
    this.playing = false;
    adTrackPust('request', 'video', id);
    void this.present(video, id);
  }

  private async present(video: AdUnit, id: string): Promise<void> {
    const { ready, kit, seenBy, loadsNext } = this.ways;
    const there = !ready || (await succeeds(() => ready(video)));
    if (!this.asked) return;
    if (!there) {
      this.refuse();
      return;
    }
    if (kit === 'of the end') tellKitOfAd();
    this.coming++;
    const showing = shows(video);
    if (loadsNext === 'after its show') void succeeds(() => video.load());
    const shown = await showing;
    this.coming--;
    if (!shown) {
      this.refuse();
      return;
    }
    this.playing = this.asked !== undefined;
    if (seenBy === 'show') adTrackPust('show', 'video', id);
    if (kit === 'of show and end') tellKitOfVideo();
  }

  /** The host has none, unless a video is on the screen or on its way: then it speaks of the next one. */
  private refuse(): void {
    if (!this.playing && this.coming === 0) this.end(VideoAdState.error);
  }

  private eventsOf(video: AdUnit, id: string): AdEvents {
    const { seenBy, loadsNext } = this.ways;
    const loadNext = () => void succeeds(() => video.load());
    let isResting = false;
    const loadLater = () => {
      if (isResting) return;
      isResting = true;
      setTimeout(() => {
        isResting = false;
        loadNext();
      }, LOADS_AGAIN_MS);
    };
    return {
      load: () => seenBy === 'load' && adTrackPust('show', 'video', id),
      error: () => {
        if (video === this.asked) this.refuse();
        if (loadsNext === 'after its end') loadLater();
      },
      close: (closing) => {
        this.close(id, closing);
        if (loadsNext === 'after its end') loadNext();
      },
    };
  }

  private close(id: string, closing: Closing | undefined): void {
    if (!this.asked) return;
    const watched = closing
      ? closing.isEnded === true
      : this.ways.closedWithoutWord === VideoAdState.complete;
    // The player first: partners' kits that hear of it may fail.
    this.end(watched ? VideoAdState.complete : VideoAdState.uncomplete);
    adTrackPust('show', 'video', id);
    this.ways.ended?.(id, watched, closing);
    if (watched) {
      adTrackPust('playEnd', 'video', id, Date.now() - this.startVideoTime);
      if (this.ways.kit) tellKitOfVideo();
    }
  }

  private end(result: VideoAdState): void {
    if (!this.asked) return;
    this.asked = undefined;
    this.playing = false;
    this.platform.videoResolver(result);
  }
}
