/*
 * Holds the starting catalogue for prescriptions: fields with their suggested values, medicines,
 * times of day, relations to meals, blood groups and countries. Names stand in three languages in
 * a fixed order: English, German, French. The values and medicines are written compactly here and
 * expanded by two seed functions, which build new records at each call, so a caller can add its
 * own entries without changing these tables. The other lists are shared constants, used both to
 * validate input and to look up names.
 */
import type { Sent } from '../../app/core/kinds';
import type { Id } from '../../app/core/store/sameId';
import type { CatalogueMedicine } from '../../app/provider/prescriptions/records';
import type { Words } from './prescriptionTexts.ts';

/**
 * The ids are the keys of the table of values below. The order matters too: the printed document
 * fills the first three fields from the prescription's free text and the rest from chosen values,
 * so a new field must not be put among the first three.
 */
export const fields: { id: number; names: Words }[] = [
  { id: 1, names: ['Chief Complaints', 'Hauptbeschwerden', 'Motifs de consultation'] },
  { id: 2, names: ['Medical History', 'Vorgeschichte', 'Antécédents médicaux'] },
  { id: 3, names: ['Allergies', 'Allergien', 'Allergies'] },
  { id: 4, names: ['Diagnosis', 'Diagnose', 'Diagnostic'] },
  { id: 5, names: ['Lab Tests', 'Laborwerte', 'Analyses'] },
  { id: 6, names: ['Lifestyle Advice', 'Empfehlungen für den Alltag', 'Conseils de vie'] },
];

/** By field. */
const values: Record<number, Words[]> = {
  1: [
    ['Trouble sleeping', 'Schlafstörungen', 'Troubles du sommeil'],
    ['Headache', 'Kopfschmerzen', 'Maux de tête'],
    ['Fatigue', 'Müdigkeit', 'Fatigue'],
    ['Low mood', 'Gedrückte Stimmung', 'Humeur basse'],
    ['Restlessness', 'Unruhe', 'Agitation'],
    ['Loss of appetite', 'Appetitlosigkeit', "Perte d'appétit"],
    ['Back pain', 'Rückenschmerzen', 'Mal de dos'],
    ['Cough', 'Husten', 'Toux'],
    ['Dizziness', 'Schwindel', 'Vertiges'],
    ['Palpitations', 'Herzklopfen', 'Palpitations'],
    ['Nausea', 'Übelkeit', 'Nausées'],
    ['Shortness of breath', 'Atemnot', 'Essoufflement'],
    ['Sore throat', 'Halsschmerzen', 'Mal de gorge'],
    ['Joint pain', 'Gelenkschmerzen', 'Douleurs articulaires'],
    ['Skin rash', 'Hautausschlag', 'Éruption cutanée'],
    ['Heartburn', 'Sodbrennen', "Brûlures d'estomac"],
    ['Panic attacks', 'Panikattacken', 'Crises de panique'],
    ['Irritability', 'Reizbarkeit', 'Irritabilité'],
    ['Weight gain', 'Gewichtszunahme', 'Prise de poids'],
    ['Weight loss', 'Gewichtsverlust', 'Perte de poids'],
    ['Difficulty concentrating', 'Konzentrationsstörungen', 'Difficultés de concentration'],
    ['Numbness in the hands', 'Taubheit der Hände', 'Engourdissement des mains'],
  ],
  2: [
    ['High blood pressure', 'Bluthochdruck', 'Hypertension'],
    ['Type 2 diabetes', 'Diabetes Typ 2', 'Diabète de type 2'],
    ['Underactive thyroid', 'Schilddrüsenunterfunktion', 'Hypothyroïdie'],
    ['Migraine', 'Migräne', 'Migraine'],
    ['Depression', 'Depression', 'Dépression'],
    ['Asthma', 'Asthma', 'Asthme'],
  ],
  3: [
    ['Penicillin', 'Penicillin', 'Pénicilline'],
    ['Pollen', 'Pollen', 'Pollen'],
    ['Peanuts', 'Erdnüsse', 'Arachides'],
    ['Latex', 'Latex', 'Latex'],
    ['Ibuprofen', 'Ibuprofen', 'Ibuprofène'],
  ],
  4: [
    ['Insomnia', 'Schlaflosigkeit', 'Insomnie'],
    ['Generalised anxiety disorder', 'Generalisierte Angststörung', 'Trouble anxieux généralisé'],
    ['Mild depressive episode', 'Leichte depressive Episode', 'Épisode dépressif léger'],
    ['Tension headache', 'Spannungskopfschmerz', 'Céphalée de tension'],
    ['Iron deficiency', 'Eisenmangel', 'Carence en fer'],
  ],
  5: [
    ['Complete blood count', 'Großes Blutbild', 'Numération sanguine'],
    ['TSH', 'TSH', 'TSH'],
    ['Vitamin D', 'Vitamin D', 'Vitamine D'],
    ['Fasting glucose', 'Nüchternblutzucker', 'Glycémie à jeun'],
    ['Ferritin', 'Ferritin', 'Ferritine'],
  ],
  6: [
    ['Regular bedtime', 'Feste Schlafenszeit', 'Coucher à heure fixe'],
    ['No screens after 9 pm', 'Kein Bildschirm nach 21 Uhr', "Pas d'écran après 21 h"],
    ['30 minutes of walking a day', '30 Minuten Gehen am Tag', '30 minutes de marche par jour'],
    ['Less caffeine', 'Weniger Koffein', 'Moins de caféine'],
  ],
};

interface CatalogueValue {
  /**
   * Wider than a number because ids on prescriptions may be text as well.
   */
  id: Id;
  field_id: number;
  names: Words;
}

/**
 * Ids are the field times 100 plus the position: the second diagnosis, in field 4, gets 401. That
 * leaves room for 100 values in a field, as a further one would take the first id of the next
 * field. Inserting a value in the middle shifts the ids after it, so additions belong at the end.
 */
export const seedValues = (): CatalogueValue[] =>
  Object.entries(values).flatMap(([field, all]) =>
    all.map((names, n) => ({ id: Number(field) * 100 + n, field_id: Number(field), names })),
  );

/** "product | drug | strengths | dosage type | maker | countries where it is sold, if not everywhere" */
const MEDICINES = `
Sertalin | Sertraline | 25 mg, 50 mg, 100 mg | Tablet | Nordhavn Pharma
Escipra | Escitalopram | 5 mg, 10 mg, 20 mg | Tablet | Bellcroft Laboratories
Somnavit | Melatonin | 2 mg, 5 mg | Tablet | Bellcroft Laboratories
Calmosan Valerian Night Drops | Valerian root extract | 450 mg/ml | Syrup | Kräuterhof Lindental | DE, FR
Paracetamol Nordhavn | Paracetamol | 500 mg, 1000 mg | Tablet | Nordhavn Pharma
Paracetamol Junior | Paracetamol | 120 mg/5 ml | Syrup | Nordhavn Pharma
Ibufenin | Ibuprofen | 200 mg, 400 mg, 600 mg | Tablet | Maribel Health
Metforal | Metformin | 500 mg, 850 mg, 1000 mg | Tablet | Maribel Health
Thyrolan | Levothyroxine | 25 µg, 50 µg, 75 µg, 100 µg | Tablet | Nordhavn Pharma
Ferrovita | Iron bisglycinate | 14 mg, 28 mg | Tablet | Bellcroft Laboratories
Vitadrop D3 | Colecalciferol | 1000 IU, 2000 IU | Syrup | Bellcroft Laboratories
Airolind | Salbutamol | 100 µg | Inhaler | Maribel Health
Amoxilan | Amoxicillin | 500 mg, 750 mg | Tablet | Nordhavn Pharma
Pantozar | Pantoprazole | 20 mg, 40 mg | Tablet | Maribel Health
Loravert | Loratadine | 10 mg | Tablet | Bellcroft Laboratories
Insulin Novara | Insulin glargine | 100 IU/ml | Injection | Nordhavn Pharma
`;

/**
 * Without countries a medicine is offered everywhere.
 */
type Medicine = Sent<CatalogueMedicine> & { id: Id; countries?: string[] };

/**
 * Makes one record for each strength, not for each line, and numbers them after flattening:
 * Sertalin takes 700 to 702 and Escipra 703 to 705. A strength added to an early line therefore
 * moves the ids of all that follow. The trimming removes the line breaks at both ends of the
 * table, which would otherwise become nameless medicines.
 */
export const seedMedicines = (): Medicine[] =>
  MEDICINES.trim()
    .split('\n')
    .flatMap((line) => {
      // The separator includes its spaces, so a bar without them would not split. On lines without
      // a sixth column sold is undefined, and so are the countries.
      const [product_name = '', drug_name, strengths = '', dosage_type, manufacture_name, sold] =
        line.split(' | ');
      return strengths.split(', ').map((one) => {
        // The first space divides number and unit, and the rest is joined again because a unit may
        // hold spaces: "120 mg/5 ml" becomes "120" and "mg/5 ml".
        const [strength, ...unit] = one.split(' ');
        return {
          product_name,
          drug_name,
          strength,
          strength_unit: unit.join(' '),
          dosage_type,
          manufacture_name,
          countries: sold?.split(', '),
        };
      });
    })
    .map((medicine, n) => ({ id: 700 + n, ...medicine }));

/**
 * A dosage refers to these ids, and to those of the events below, instead of storing the names.
 * They have to stay as they are, or dosages already kept would show a different name or none.
 */
export const times: { id: number; names: Words }[] = [
  { id: 1, names: ['Morning', 'Morgens', 'Matin'] },
  { id: 2, names: ['Noon', 'Mittags', 'Midi'] },
  { id: 3, names: ['Evening', 'Abends', 'Soir'] },
  { id: 4, names: ['Bedtime', 'Zur Nacht', 'Au coucher'] },
];
export const events: { id: number; names: Words }[] = [
  { id: 1, names: ['Before the meal', 'Vor dem Essen', 'Avant le repas'] },
  { id: 2, names: ['With the meal', 'Zum Essen', 'Pendant le repas'] },
  { id: 3, names: ['After the meal', 'Nach dem Essen', 'Après le repas'] },
  { id: 4, names: ['When needed', 'Bei Bedarf', 'Si besoin'] },
];

/**
 * The groups without A and B are written with the digit zero, not the letter O. The check of the
 * patient's data is built from this list, so the spelling counts.
 */
export const bloodGroups = ['A+', 'A-', 'B+', 'B-', 'AB+', 'AB-', '0+', '0-'];

const regions = new Intl.DisplayNames(['en'], { type: 'region' });
/**
 * Sorted by the English name and not by the code, so DE (Germany) comes after FR (France). A code
 * for which the platform has no name would stand for itself. The codes also form the list that a
 * patient's country is checked against.
 */
export const countries = 'AT BE CA CH DE DK ES FR GB IE IN IT KE MA NL NO PL PT SE US'
  .split(' ')
  .map((short_code) => ({ name: regions.of(short_code) ?? short_code, short_code }))
  .sort((a, b) => a.name.localeCompare(b.name));
