/*
 * Pairs each built-in carousel picture with the address of its counterpart on the server, for the
 * edition that is running. The bundle id chooses the built-in set and is also a folder in the
 * address. The choice is made once, when the module loads, and the list stays as it is from then
 * on.
 */
import { bundleId } from '../../core/config/editions';
import { api } from '../../core/config/servers';

/**
 * React Native's bundler turns the require of an image into a number that an Image takes as its
 * source, hence numbers and not paths.
 */
type Three = () => number[];

// Requires stand in functions, so that an edition loads its own pictures only.
const general: Three = () => [
  require('../../images/welcome-carousel/carousel1.png'),
  require('../../images/welcome-carousel/carousel2.png'),
  require('../../images/welcome-carousel/carousel3.png'),
];
const talking: Three = () => [
  require('../../images/welcome-carousel/carousel-19.png'),
  require('../../images/welcome-carousel/carousel-20.png'),
  require('../../images/welcome-carousel/carousel-21.png'),
];

/**
 * Keyed by bundle id; an edition without an entry gets the general set. Order matters, as the
 * position makes the server's file name: for 'org.zevanor.her' the built-in carousel-14 comes
 * first and stands in for the server's carousel-1.png. The numbers in the built-in names play no
 * part in the address. A further picture in a set would also ask the server for a carousel-4.png.
 */
export const carouselFallbacks: Record<string, Three> = {
  'org.zevanor.mindquelmo': () => [
    require('../../images/welcome-carousel/carousel-10.png'),
    require('../../images/welcome-carousel/carousel-11.png'),
    require('../../images/welcome-carousel/carousel-12.png'),
  ],
  'org.zevanor.lgbtq': talking,
  'org.zevanor.ocd': talking,
  'org.zevanor.therapy': talking,
  'org.zevanor.coach': talking,
  'org.zevanor.physioquelmo': () => [
    require('../../images/welcome-carousel/carousel-16.png'),
    require('../../images/welcome-carousel/carousel-17.png'),
    require('../../images/welcome-carousel/carousel-18.png'),
  ],
  'org.zevanor.yoga': () => [
    require('../../images/welcome-carousel/carousel-22.png'),
    require('../../images/welcome-carousel/carousel-23.png'),
    require('../../images/welcome-carousel/carousel-24.png'),
  ],
  'org.zevanor.pcos': () => [
    require('../../images/welcome-carousel/carousel-13.png'),
    require('../../images/welcome-carousel/carousel-14.png'),
    require('../../images/welcome-carousel/carousel-15.png'),
  ],
  'org.zevanor.her': () => [
    require('../../images/welcome-carousel/carousel-14.png'),
    require('../../images/welcome-carousel/carousel-15.png'),
    require('../../images/welcome-carousel/carousel-13.png'),
  ],
  'org.zevanor.quelmo.fit': () => [
    require('../../images/welcome-carousel/carousel-04.png'),
    require('../../images/welcome-carousel/carousel-05.png'),
    require('../../images/welcome-carousel/carousel-06.png'),
  ],
  'org.zevanor.app': () => [
    require('../../images/welcome-carousel/carousel-01.png'),
    require('../../images/welcome-carousel/carousel-02.png'),
    require('../../images/welcome-carousel/carousel-03.png'),
  ],
};

/** The server may have newer pictures than those that came with the app. */
export const welcomeCarousel = (carouselFallbacks[bundleId] ?? general)().map((fallback, i) => ({
  src: `${api}/static/remote-assets/${bundleId}/carousel-${i + 1}.png`,
  fallback,
}));
