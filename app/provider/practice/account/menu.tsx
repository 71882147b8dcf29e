/*
 * Holds the account menu as data: titled sections whose rows have a text, an icon and the screen
 * they open. `page` and `post` build the two kinds of target that several rows share, and the
 * other rows name their screen directly. `Profile` draws one `MenuSection` for each section, in
 * the order given here.
 */
import AntDesign from '@expo/vector-icons/AntDesign';
import Feather from '@expo/vector-icons/Feather';
import Ionicons from '@expo/vector-icons/Ionicons';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import type { ComponentProps } from 'react';
import { sites } from '../../../core/config/servers';
import type { Target } from '../../../core/navigation/route';
import type { MenuSection } from '../../../ui/MenuSection';

const look = { size: 17, color: 'black' };
/**
 * Opens a full address in the app's `WebView` screen.
 */
const page = (url: string): Target => ({ screen: 'WebView', params: { url } });
/**
 * Opens a post by its number. `host` cuts the scheme and the path off the site's address, because
 * the screen is given a bare domain.
 */
const post = (postID: number): Target => ({
  screen: 'WPPost',
  params: { domain: new URL(sites.content).host, postID },
});

/**
 * `Profile` uses the titles as React keys, so two sections must not share one. The array is built
 * once, when the module loads, and the icons in it are shared by later renders.
 */
export const menu: ComponentProps<typeof MenuSection>[] = [
  {
    title: 'Help & Support',
    rows: [
      {
        text: 'FAQs',
        icon: <Ionicons name="chatbubbles-outline" {...look} />,
        opens: page(`${sites.content}/provider-guide/`),
      },
      {
        text: 'Support',
        icon: <AntDesign name="customer-service" {...look} />,
        opens: { screen: 'Support', params: { app_specific: true } },
      },
      {
        text: 'About',
        icon: <AntDesign name="info" {...look} />,
        opens: page(`${sites.content}/about-us/`),
      },
      {
        text: 'Contact',
        icon: <AntDesign name="phone" {...look} />,
        opens: page(`${sites.content}/contact-us/`),
      },
    ],
  },
  {
    title: 'Share',
    rows: [
      {
        text: 'Refer a friend',
        icon: <AntDesign name="share-alt" {...look} />,
        opens: page(`${sites.therapy}/refer-earn/`),
      },
      {
        text: 'Feedback',
        icon: <MaterialIcons name="feedback" {...look} />,
        opens: { screen: 'RateUs' },
      },
    ],
  },
  {
    title: 'Legal',
    rows: [
      {
        text: 'Terms & Conditions',
        icon: <Ionicons name="document-text-outline" {...look} />,
        opens: post(356823),
      },
      {
        text: 'Privacy Policy',
        icon: <Feather name="lock" {...look} />,
        opens: post(356826),
      },
    ],
  },
  {
    title: 'Account',
    rows: [
      {
        text: 'Calendar',
        icon: <AntDesign name="calendar" {...look} />,
        opens: { screen: 'Availability', params: { key: 'googlecalendar' } },
      },
      {
        text: 'Logout',
        icon: <Feather name="log-out" {...look} />,
        opens: { screen: 'ConfirmLogout' },
      },
    ],
  },
];
