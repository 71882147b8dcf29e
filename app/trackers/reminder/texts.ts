/*
 * Holds the wording and ids of the five trackers' reminders and builds sentences from them.
 * ringing.ts takes the notification fields and the heading from the table, and useReminder.ts the
 * tracker id. `reasonFor` fills the bracketed part of `para`: water with a target of 8 gives "goal
 * of a minimum of 8 glasses a day.", and without a target the whole bracket goes, leaving "goal.".
 */
import { TRACKER_IDS } from '../../core/store/records';
import type { Tracker } from '../api';

/**
 * These names are the keys of the table below, so the compiler asks for texts when one is added.
 * The `ReminderScreen` route lists the same five on its own.
 */
export type TrackerName = 'water' | 'bloodPressure' | 'diabetes' | 'sleep' | 'weight';

interface ReminderTexts {
  /**
   * The id that the query key of the tracker's reminder is made from.
   */
  tracker: Tracker;
  /** What the user is reminded of. */
  heading: string;
  /** What stands in brackets speaks of the tracker's goal, for which `user_target` stands. */
  para: string;
  /** With it begins the id of each notification of the tracker, and of no other. */
  notificationID: string;
  /**
   * Passed on unchanged as title and body of each reminder, also when several ring in a day.
   */
  notificationTitle: string;
  notificationBody: string;
}

/**
 * No `notificationID` may be the beginning of another, since cancelling goes by prefix and would
 * take the other tracker's reminders along. Changing one leaves reminders already set under the
 * old id out of reach.
 */
export const reminderTexts: Record<TrackerName, ReminderTexts> = {
  water: {
    tracker: TRACKER_IDS.WATER,
    heading: 'Drink Water',
    para: 'Water reminder helps you meet your hydration goal[ of a minimum of user_target glasses a day].',
    notificationID: 'water_001',
    notificationTitle: '💧 Hydration Reminder!',
    notificationBody: 'Time to drink some water and stay refreshed! 🚰✨',
  },
  bloodPressure: {
    tracker: TRACKER_IDS.BLOOD_PRESSURE,
    heading: 'Check Blood Pressure',
    para: 'Blood pressure reminder helps you track your health by ensuring regular checks for a verederer lifestyle.',
    notificationID: 'blood_pressure_002',
    notificationTitle: '🩸 Blood Pressure Check!',
    notificationBody: 'Time to monitor your blood pressure for a verederer you! 🩸✅',
  },
  diabetes: {
    tracker: TRACKER_IDS.DIABETES,
    heading: 'Check Blood Sugar Levels',
    para: 'Diabetes reminder helps you monitor your blood sugar levels regularly, keeping your health on track.',
    notificationID: 'diabetes_003',
    notificationTitle: '🩺 Diabetes Reminder!',
    notificationBody: "Don't forget to check your blood sugar levels! Stay on track. 💙",
  },
  sleep: {
    tracker: TRACKER_IDS.SLEEP,
    heading: 'Sleep',
    para: 'Prioritize your rest! Regular sleep reminder helps you achieve your goal[ of user_target hours of sleep each night] for better health and energy.',
    notificationID: 'sleep_004',
    notificationTitle: '😴 Sleep Reminder!',
    notificationBody: "Prioritize rest! Time to wind down for a good night's sleep. 🌙💤",
  },
  weight: {
    tracker: TRACKER_IDS.WEIGHT,
    heading: 'Check Weight',
    para: 'Stay on track with your weight goals! Regular weight check-ins help you stay motivated and reach your target[ of user_target kg].',
    notificationID: 'weight_005',
    notificationTitle: '⚖️ Weight Check-In!',
    notificationBody: 'Track your weight progress and stay motivated! ⚖️📊',
  },
};

/** Why to be reminded, by the user's goal where it is known. */
export const reasonFor = (tracker: TrackerName, target?: number) =>
  reminderTexts[tracker].para.replace(/\[(.*)\]/, (_, goal: string) =>
    target === undefined ? '' : goal.replace('user_target', String(target)),
  );

/** For example "Blood Pressure". */
export const nameOf = (tracker: TrackerName) =>
  tracker.replace(/[A-Z]/g, ' $&').replace(/^./, (first) => first.toUpperCase());
