export { PrescriptionTool } from './PrescriptionTool';
